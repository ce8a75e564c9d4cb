using ZeltFramework.Core;

namespace Commands;

[Documentation("Save", "Writes the player's progress to the saved game")]
public struct SaveCommand : IGlobalCommand;

[Documentation("Load", "Reads the saved game into the player again")]
public struct LoadCommand : IGlobalCommand;

/// <remarks>Comes also when there was no saved game or it was unreadable.</remarks>
[Documentation("Player", "The attempt to load the player is over")]
public struct PlayerWasLoadedCommand : IGlobalCommand;

[Documentation("Load", "Reads the balance tables again")]
public struct LoadDataFromGoogleCommand : IGlobalCommand;

[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdatePurchaseDataCommand : IGlobalCommand;

[Documentation("Database", "we send this command after data changed and need to update purchase entites data")]
public struct UpdateUpgradeDataCommand : IGlobalCommand;

/// <remarks>The sum of all weights to come. The loading bar starts again from zero.</remarks>
[Documentation("Load", "Says how much there is to load")]
public struct SetLoadingProgressMaxCommand : IGlobalCommand
{
    public float ProgressMax;
}

[Documentation("Load", "A part of the loading is done")]
public struct AddLoadingProgressCommand : IGlobalCommand
{
    public float ProgressWeight;
}
