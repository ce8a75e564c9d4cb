namespace SceneEngine;

/// <summary>A short sound of several waves, each gliding from one pitch to another while it fades out.</summary>
public sealed class LayeredClip : AudioClip
{
    [Stored] private double length = 0;
    [Stored] private float variety = 0;
    [Stored] private SoundLayer[] layers = [];

    public override double Length => length;
    public override float Variety => variety;

    public override float[] Render()
    {
        var samples = new float[(int)Math.Round(length * Rate)];
        float volume = Math.Max(1, layers.Sum(layer => layer.Volume));
        foreach (var layer in layers) layer.AddTo(samples, 1 / volume);
        return samples;
    }

    protected internal override void Filled(AssetFile file)
    {
        if (length is <= 0 or > 10)
        {
            file.Fail("an effect lasts up to ten seconds", "length");
            return;
        }
        if (layers.Length == 0) file.Fail("without layers there is nothing to hear", "layers");
        for (int i = 0; i < layers.Length; i++)
            if (layers[i].Mistake(length) is { } mistake) file.Fail(mistake, $"layers[{i}]");
    }
}
