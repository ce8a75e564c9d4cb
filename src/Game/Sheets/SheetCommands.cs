using ZeltFramework.Core;

namespace Commands;

[Documentation("Load", "Reads the balance tables again")]
public struct LoadDataFromGoogleCommand : IGlobalCommand;

[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdatePurchaseDataCommand : IGlobalCommand;

[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdateUpgradeDataCommand : IGlobalCommand;
