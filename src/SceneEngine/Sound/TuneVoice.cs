using System.Globalization;

namespace SceneEngine;

/// <summary>
/// One instrument of a <see cref="Tune"/>. In a section where it has fewer bars than others it repeats them; where it has none it is
/// silent.
/// </summary>
internal sealed class TuneVoice
{
    private const double Release = 0.06;

    /// <summary>The volume of notes that begin between the beats, compared to those on a beat.</summary>
    private const float OffBeat = 0.8f;

    /// <summary>The volume of a note's echo, compared to the note.</summary>
    private const float EchoVolume = 0.35f;

    private static readonly int[] Divisions = [1, 2, 3, 4, 6, 8, 12, 16];

    private readonly Dictionary<string, Part> parts = [];

    public Wave Wave { get; init; }
    public float Volume { get; init; } = 1;

    /// <summary>Seconds until a note is loudest.</summary>
    public double Attack { get; init; } = 0.005;

    /// <summary>Seconds until a note has faded to a third of its loudness.</summary>
    public double Ring { get; init; } = 1;

    /// <summary>Seconds after which each note is repeated as a quiet echo; 0 for no echo.</summary>
    public double Echo { get; init; }

    /// <summary>
    /// Bars are separated by ";" or the end of a line, and their notes are equally long, like "A4 C5 - .": "-" holds the note before
    /// it, "." is silence. "verse refrain: A4 C5" begins the bars of these two sections; the lines after it belong to them too.
    /// </summary>
    public string[] Notes { get; init; } = [];

    public IEnumerable<string> Sections => parts.Keys;

    public int BarsOf(string section) => parts.TryGetValue(section, out var part) ? part.Bars : 0;

    public void Read(AssetFile file, string place)
    {
        if (Volume <= 0 || Attack <= 0 || Ring <= 0 || Echo < 0)
            file.Fail("\"volume\", \"attack\" and \"ring\" must be above 0, \"echo\" not below", place);
        Part? part = null;
        for (var line = 0; line < Notes.Length; line++)
        {
            var bars = Notes[line];
            var colon = bars.IndexOf(':');
            if (colon >= 0 || part is null)
            {
                part = new Part();
                foreach (var name in colon < 0 ? [Tune.OnlySection] : bars[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    if (!parts.TryAdd(name, part))
                        file.Fail($"\"{name}\" has its bars already", $"{place}.notes[{line}]");
            }

            foreach (var bar in bars[(colon + 1)..].Split(';'))
            {
                var words = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (!Divisions.Contains(words.Length))
                    file.Fail($"the bar \"{bar.Trim()}\" has {words.Length} notes; it can have {string.Join(", ", Divisions)}", $"{place}.notes[{line}]");
                for (var i = 0; i < words.Length; i++)
                    if (!part.Add(words[i], part.Bars + (double)i / words.Length, 1.0 / words.Length))
                        file.Fail($"\"{words[i]}\" is no note like A4, C#5 or Bb3, nor - or .", $"{place}.notes[{line}]");
                part.Bars++;
            }
        }
    }

    /// <param name="start">Index of the tune's bar at which the section begins.</param>
    /// <param name="bars">How many bars the section has.</param>
    /// <param name="bar">A bar's length in samples.</param>
    public void AddTo(float[] samples, string section, int start, int bars, double bar)
    {
        if (!parts.TryGetValue(section, out var part))
            return;

        for (var first = start; first < start + bars; first += part.Bars)
            foreach (var note in part.Notes)
                Play(note, samples, (int)((first + note.Start) * bar), (int)(note.Length * bar));
    }

    private void Play(in Note note, float[] samples, int start, int length)
    {
        var wave = new Oscillator(Wave, Tune.HalfRate);
        float attack = (float)(Attack * Tune.HalfRate), release = (float)(Release * Tune.HalfRate);
        float loudness = note.IsOnBeat ? Volume : Volume * OffBeat, fading = (float)Math.Exp(-1 / (Ring * Tune.HalfRate));
        int end = length + (int)release, echo = (int)(Echo * Tune.HalfRate);
        for (int i = 0, at = start; i < end && loudness > 0.0001f; i++, at++, loudness *= fading)
        {
            if (at == samples.Length)
                at = 0;
            var edge = Math.Min(1, Math.Min(i / attack, (end - i) / release));
            var sample = wave.Next(note.Pitch) * loudness * edge;
            samples[at] += sample;
            if (echo > 0)
                samples[(at + echo) % samples.Length] += sample * EchoVolume;
        }
    }

    private static double? PitchOf(string word)
    {
        var step = word[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, 'B' => 11, _ => -1 };
        var sharp = word.Length > 1 ? word[1] switch { '#' => 1, 'b' => -1, _ => 0 } : 0;
        if (step < 0 || !int.TryParse(word.AsSpan(sharp == 0 ? 1 : 2), NumberStyles.None, CultureInfo.InvariantCulture, out var octave)
            || octave > 8)
            return null;

        const int fromA4 = -57; // semitones from A4 to C0
        return 440 * Math.Pow(2, (fromA4 + step + sharp + 12 * octave) / 12.0);
    }

    /// <summary>The instrument's notes in a section.</summary>
    private sealed class Part
    {
        private bool isSilent = true;

        public List<Note> Notes { get; } = [];
        public int Bars { get; set; }

        public bool Add(string word, double start, double length)
        {
            if (word == "-")
            {
                if (!isSilent)
                    Notes[^1] = Notes[^1] with { Length = start + length - Notes[^1].Start };
                return true;
            }

            isSilent = word == ".";
            if (isSilent)
                return true;

            if (PitchOf(word) is not { } pitch)
                return false;

            Notes.Add(new Note(pitch, start, length));
            return true;
        }
    }

    /// <param name="Start">In bars.</param>
    private readonly record struct Note(double Pitch, double Start, double Length)
    {
        public bool IsOnBeat => Math.Abs(Start * 4 - Math.Round(Start * 4)) < 0.01;
    }
}
