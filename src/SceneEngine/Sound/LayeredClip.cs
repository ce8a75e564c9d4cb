namespace SceneEngine;

/// <summary>A short sound made of several waves, each gliding from one pitch to another and fading out.</summary>
public sealed class LayeredClip : AudioClip
{
    [Stored] private double length = 0;
    [Stored] private float variety = 0;

    /// <summary>
    /// Whether the sound can be repeated without a gap: layers that last from start to end are
    /// equally loud all the time, and their waves continue from the end to the start.
    /// </summary>
    [Stored] private bool loops = false;

    [Stored] private SoundLayer[] layers = [];

    public override double Length => length;
    public override float Variety => variety;

    public override float[] Render()
    {
        var samples = new float[(int)Math.Round(length * Rate)];
        foreach (var layer in layers)
            if (loops && layer.LastsAllTheTime)
                layer.AddEndlesslyTo(samples);
            else
                layer.AddTo(samples);
        // Rounds off what is too loud when all layers are added up; cutting it off would crackle.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = MathF.Tanh(samples[i]);
        return samples;
    }

    protected internal override void Filled(AssetFile file)
    {
        if (length is <= 0 or > 10)
        {
            file.Fail("an effect lasts up to ten seconds", "length");
            return;
        }

        if (layers.Length == 0)
            file.Fail("without layers there is nothing to hear", "layers");
        for (var i = 0; i < layers.Length; i++)
            if (layers[i].Mistake(length) is { } mistake)
                file.Fail(mistake, $"layers[{i}]");
    }
}
