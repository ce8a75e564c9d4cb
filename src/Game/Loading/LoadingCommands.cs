using ZeltFramework.Core;

namespace Commands;

/// <remarks>ProgressMax is the sum of all weights that will follow. They are counted from zero again.</remarks>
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
