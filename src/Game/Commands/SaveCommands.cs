using ZeltFramework.Core;

namespace Commands;

/// <summary>The saved game is written when the send returns.</summary>
public struct SaveCommand : IGlobalCommand;

/// <summary>Reads the saved game into the player again.</summary>
public struct LoadCommand : IGlobalCommand;

/// <summary>The attempt to load is over, also when there was no saved game or it was unreadable.</summary>
public struct PlayerWasLoadedCommand : IGlobalCommand;

/// <summary>Reads the balance tables again.</summary>
public struct LoadDataFromGoogleCommand : IGlobalCommand;

public struct UpdatePurchaseDataCommand : IGlobalCommand;

public struct UpdateUpgradeDataCommand : IGlobalCommand;

/// <summary>The sum of all weights to come; the loading bar starts again from zero.</summary>
public struct SetLoadingProgressMaxCommand : IGlobalCommand
{
    public float ProgressMax;
}

public struct AddLoadingProgressCommand : IGlobalCommand
{
    public float ProgressWeight;
}
