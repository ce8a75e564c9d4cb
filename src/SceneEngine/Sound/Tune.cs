namespace SceneEngine;

/// <summary>Music from a list of notes. What still sounds at its end goes on over its beginning, so it loops without a seam.</summary>
public sealed class Tune : AudioClip
{
    private const int BeatsInBar = 4;

    [Stored] private double tempo = 0;
    [Stored] private TuneVoice[] voices = [];
    private int bars;

    public override double Length => bars * BeatsInBar * 60 / tempo;

    public override float[] Render()
    {
        var samples = new float[(int)Math.Round(Length * Rate)];
        foreach (var voice in voices) voice.AddTo(samples, bars);
        return samples;
    }

    protected internal override void Filled(AssetFile file)
    {
        if (tempo is < 30 or > 300) file.Fail("needs 30 to 300 beats a minute", "tempo");
        for (int i = 0; i < voices.Length; i++) bars = Math.Max(bars, voices[i].Read(file, $"voices[{i}]"));
        if (bars == 0) file.Fail("without notes there is nothing to hear", "voices");
        for (int i = 0; i < voices.Length; i++)
            if (voices[i].Bars > 0 && bars % voices[i].Bars != 0)
                file.Fail($"its {voices[i].Bars} bars cannot be repeated to fill the tune's {bars}", $"voices[{i}].notes");
        if (voices.Sum(voice => voice.Volume) > 1) file.Fail("together the voices must not be louder than 1", "voices");
    }
}
