namespace SceneEngine;

/// <summary>
/// Music from lists of notes. Notes that still sound at the end go on over the beginning, so that the tune repeats without a gap.
/// </summary>
public sealed class Tune : AudioClip
{
    /// <summary>Half the sample rate: instruments have hardly any sound above 10,000 Hz, and minutes of music take much memory.</summary>
    internal const int HalfRate = FullRate / 2;

    /// <summary>The section of notes that name no section.</summary>
    internal const string OnlySection = "all";

    private const int BeatsInBar = 4;

    [Stored] private double tempo = 0;

    /// <summary>The order of the sections, like "verse refrain verse".</summary>
    [Stored] private string form = OnlySection;

    [Stored] private TuneVoice[] voices = [];
    private readonly List<(string Name, int Bars)> sections = [];

    public override int Rate => HalfRate;
    public override double Length => sections.Sum(section => section.Bars) * BeatsInBar * 60 / tempo;

    public override float[] Render()
    {
        var samples = new float[(int)Math.Round(Length * Rate)];
        var bar = BeatsInBar * 60 * Rate / tempo;
        var start = 0;
        foreach (var (name, bars) in sections)
        {
            foreach (var voice in voices)
                voice.AddTo(samples, name, start, bars, bar);
            start += bars;
        }

        return samples;
    }

    protected internal override void Filled(AssetFile file)
    {
        if (tempo is < 30 or > 300)
            file.Fail("needs 30 to 300 beats a minute", "tempo");
        for (var i = 0; i < voices.Length; i++)
            voices[i].Read(file, $"voices[{i}]");
        foreach (var name in form.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            sections.Add((name, voices.Select(voice => voice.BarsOf(name)).DefaultIfEmpty().Max()));
        foreach (var (name, bars) in sections.Distinct())
        {
            if (bars == 0)
                file.Fail($"nobody plays in \"{name}\"", "form");
            for (var i = 0; i < voices.Length; i++)
                if (voices[i].BarsOf(name) is > 0 and var own && bars % own != 0)
                    file.Fail($"its {own} bars cannot be repeated to fill the {bars} of \"{name}\"", $"voices[{i}].notes");
        }

        for (var i = 0; i < voices.Length; i++)
            foreach (var name in voices[i].Sections.Except(sections.Select(section => section.Name)))
                file.Fail($"\"form\" has no section \"{name}\"", $"voices[{i}].notes");
        if (voices.Sum(voice => voice.Volume) > 1)
            file.Fail("together the voices must not be louder than 1", "voices");
    }
}
