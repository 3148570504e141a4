import CloudKit
import ExpoModulesCore

/// The codes that the application tells its user apart by.
private enum Code {
  static let network = "411"
  static let operation = "122"
  static let account = "233"
}

/// The sealed backups of wallets, in the private database of the user's own iCloud account.
public class CloudKitManager: Module {
  private let backups = Backups()

  public func definition() -> ModuleDefinition {
    Name("CloudKitManager")

    AsyncFunction("checkCloudKitAvailability") { () async throws -> Bool in
      try await self.backups.isAvailable()
    }

    AsyncFunction("saveToCloudKit") {
      (root: String, mnemonic: String, deviceType: String, firstAccount: String, path: String) async throws -> Bool in
      try await self.backups.save(.wallet, root, [
        "rootAddress": root,
        "data": mnemonic,
        "deviceType": deviceType,
        "firstAccountAddress": firstAccount,
        "derivationPath": path
      ])
    }
    AsyncFunction("saveSalt") { (root: String, salt: String) async throws -> Bool in
      try await self.backups.save(.salt, root, ["salt": salt])
    }
    AsyncFunction("saveIV") { (root: String, iv: String) async throws -> Bool in
      try await self.backups.save(.iv, root, ["iv": iv])
    }

    AsyncFunction("getAllFromCloudKit") { () async throws -> [[String: Any]] in
      try await self.backups.listWallets()
    }
    AsyncFunction("getWallet") { (root: String) async throws -> [String: Any]? in
      try await self.backups.read(.wallet, root)
    }
    AsyncFunction("getSalt") { (root: String) async throws -> [String: Any]? in
      try await self.backups.read(.salt, root)
    }
    AsyncFunction("getIV") { (root: String) async throws -> [String: Any]? in
      try await self.backups.read(.iv, root)
    }

    AsyncFunction("deleteWallet") { (root: String) async throws -> Bool in
      try await self.backups.delete(.wallet, root)
    }
    AsyncFunction("deleteSalt") { (root: String) async throws -> Bool in
      try await self.backups.delete(.salt, root)
    }
    AsyncFunction("deleteIV") { (root: String) async throws -> Bool in
      try await self.backups.delete(.iv, root)
    }
  }
}

private enum Kind: String {
  case wallet = "WalletBackup"
  case salt = "WalletBackupSalt"
  case iv = "WalletBackupIV"
}

/// A zone of its own: its changes list every record without an index, which a query would need.
private final class Backups {
  private let zone = CKRecordZone.ID(zoneName: "WalletBackups", ownerName: CKCurrentUserDefaultName)
  private var container: CKContainer { CKContainer.default() }
  private var database: CKDatabase { container.privateCloudDatabase }

  func isAvailable() async throws -> Bool {
    do {
      return try await container.accountStatus() == .available
    } catch {
      throw Exception(name: "CloudKitAccount", description: "The iCloud account could not be checked", code: Code.account)
    }
  }

  /// Replaces an older record of the same wallet.
  func save(_ kind: Kind, _ root: String, _ fields: [String: String]) async throws -> Bool {
    try await explained {
      _ = try await self.database.modifyRecordZones(saving: [CKRecordZone(zoneID: self.zone)], deleting: [])
      let record = CKRecord(recordType: kind.rawValue, recordID: self.id(kind, root))
      for (name, value) in fields {
        record[name] = value
      }
      let (saved, _) = try await self.database.modifyRecords(
        saving: [record], deleting: [], savePolicy: .allKeys, atomically: true)
      guard let result = saved[record.recordID] else { return false }
      _ = try result.get()
      return true
    }
  }

  func read(_ kind: Kind, _ root: String) async throws -> [String: Any]? {
    try await explained {
      do {
        return self.fields(of: try await self.database.record(for: self.id(kind, root)))
      } catch let error as CKError where self.isMissing(error) {
        return nil
      }
    }
  }

  func listWallets() async throws -> [[String: Any]] {
    try await explained {
      var wallets: [[String: Any]] = []
      var token: CKServerChangeToken?
      var hasMore = true
      do {
        while hasMore {
          let page = try await self.database.recordZoneChanges(inZoneWith: self.zone, since: token)
          for (_, result) in page.modificationResultsByID {
            // One record that can't be read must not hide the others.
            guard let record = try? result.get().record, record.recordType == Kind.wallet.rawValue else { continue }
            wallets.append(self.fields(of: record))
          }
          token = page.changeToken
          hasMore = page.moreComing
        }
      } catch let error as CKError where self.isMissing(error) {
        return []
      }
      return wallets
    }
  }

  /// True as well when there was no such record.
  func delete(_ kind: Kind, _ root: String) async throws -> Bool {
    try await explained {
      do {
        _ = try await self.database.deleteRecord(withID: self.id(kind, root))
      } catch let error as CKError where self.isMissing(error) {
        return true
      }
      return true
    }
  }

  private func id(_ kind: Kind, _ root: String) -> CKRecord.ID {
    CKRecord.ID(recordName: "\(kind.rawValue)-\(root.lowercased())", zoneID: zone)
  }

  private func fields(of record: CKRecord) -> [String: Any] {
    var fields: [String: Any] = ["creationDate": record.creationDate?.timeIntervalSince1970 ?? 0]
    for name in record.allKeys() {
      fields[name] = record[name] as? String
    }
    return fields
  }

  private func isMissing(_ error: CKError) -> Bool {
    [.unknownItem, .zoneNotFound, .userDeletedZone].contains(error.code)
  }

  /// Tells the application which kind of trouble it was, without the record that it concerned.
  private func explained<T>(_ work: () async throws -> T) async throws -> T {
    do {
      return try await work()
    } catch let error as CKError {
      switch error.code {
      case .networkFailure, .networkUnavailable, .serviceUnavailable, .requestRateLimited, .zoneBusy:
        throw Exception(name: "CloudKitNetwork", description: "iCloud could not be reached", code: Code.network)
      case .notAuthenticated, .accountTemporarilyUnavailable:
        throw Exception(name: "CloudKitAccount", description: "No iCloud account is signed in", code: Code.account)
      default:
        throw Exception(name: "CloudKitOperation", description: "iCloud refused the operation", code: Code.operation)
      }
    }
  }
}
