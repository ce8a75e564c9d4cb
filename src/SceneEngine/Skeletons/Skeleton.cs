namespace SceneEngine;

/// <summary>A figure's animations and skins, shared by all objects that show it. Its bones are the drawing's parts.</summary>
public sealed class Skeleton : Asset
{
    /// <summary>The name under which documents animate the whole figure, which turns and grows about the point it stands on.</summary>
    internal const string Whole = "figure";

    private readonly List<SkeletonAnimation> animations = [];
    private readonly List<SkeletonSkin> skins = [];

    public Sprite Figure { get; internal set; } = null!;
    public IReadOnlyList<SkeletonAnimation> Animations => animations;
    public IReadOnlyList<SkeletonSkin> Skins => skins;

    /// <summary>The pose of each part when nothing moves it; the last entry is that of the whole figure.</summary>
    internal PartPose[] Rest { get; set; } = [];

    public SkeletonAnimation? FindAnimation(string name)
    {
        // Called for every blow in a battle: a lambda would allocate memory each time.
        foreach (var animation in animations)
            if (animation.Name == name)
                return animation;

        return null;
    }

    public SkeletonSkin? FindSkin(string name) => skins.Find(skin => skin.Name == name);

    internal void Add(SkeletonSkin skin) => skins.Add(skin);

    /// <summary>Index of the part's pose in <see cref="Rest"/>; -1 when there is no such part.</summary>
    internal int PartIndex(string name)
    {
        if (name == Whole)
            return Figure.Parts.Count;

        for (var i = 0; i < Figure.Parts.Count; i++)
            if (Figure.Parts[i].Name == name)
                return i;

        return -1;
    }

    internal string PartName(int part) => part < Figure.Parts.Count ? Figure.Parts[part].Name : Whole;

    // Created before any document is read, since other documents refer to the animations.
    protected internal override void Outline(DocumentValue document)
    {
        foreach (var name in document.NamesIn("animations"))
            animations.Add(new SkeletonAnimation(this, name));
    }

    protected internal override void Read(DocumentValue document) => new SkeletonReader(this).Read(document);

    protected internal override void Filled(AssetFile file)
    {
        foreach (var animation in animations)
            animation.TakeOver();
    }
}
