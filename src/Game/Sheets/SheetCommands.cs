using ZeltFramework.Core;

namespace Commands;

[Documentation("Load", "Reads the balance tables again; no system sends it")]
public struct LoadDataFromGoogleCommand : IGlobalCommand;

/// <summary>Sent at every start after the balance tables, even when none was read.</summary>
[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdatePurchaseDataCommand : IGlobalCommand;

/// <summary>Sent together with <see cref="UpdatePurchaseDataCommand"/>, for the prices of upgrades.</summary>
[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdateUpgradeDataCommand : IGlobalCommand;
