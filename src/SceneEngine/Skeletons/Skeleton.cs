namespace SceneEngine;

/// <summary>A figure's movements and skins, shared by all who wear them. Its bones are the drawing's parts.</summary>
public sealed class Skeleton : Asset
{
    /// <summary>What documents call the figure as a whole, which turns and grows about the point it stands on.</summary>
    internal const string Whole = "figure";

    private readonly List<SkeletonAnimation> animations = [];
    private readonly List<SkeletonSkin> skins = [];

    public Sprite Figure { get; internal set; } = null!;
    public IReadOnlyList<SkeletonAnimation> Animations => animations;

    /// <summary>How each part stands when nothing moves it, and behind them the figure as a whole.</summary>
    internal PartPose[] Rest { get; set; } = [];

    public SkeletonAnimation? FindAnimation(string name)
    {
        // Asked with every blow: a search by a lambda would leave garbage each time.
        foreach (var animation in animations)
            if (animation.Name == name) return animation;
        return null;
    }

    public SkeletonSkin? FindSkin(string name) => skins.Find(skin => skin.Name == name);

    internal void Add(SkeletonSkin skin) => skins.Add(skin);

    /// <summary>Number of the part among the resting poses; -1 when there is none of that name.</summary>
    internal int PartIndex(string name)
    {
        if (name == Whole) return Figure.Parts.Count;
        for (int i = 0; i < Figure.Parts.Count; i++)
            if (Figure.Parts[i].Name == name) return i;
        return -1;
    }

    internal string PartName(int part) => part < Figure.Parts.Count ? Figure.Parts[part].Name : Whole;

    // Other documents name the animations while this one is being read.
    protected internal override void Outline(DocumentValue document)
    {
        foreach (string name in document.NamesIn("animations")) animations.Add(new SkeletonAnimation(this, name));
    }

    protected internal override void Read(DocumentValue document) => new SkeletonReader(this).Read(document);

    protected internal override void Filled(AssetFile file)
    {
        foreach (var animation in animations) animation.TakeOver();
    }
}
