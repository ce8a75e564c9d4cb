using System.Globalization;

namespace SceneEngine;

/// <summary>One line of a <see cref="Tune"/>. When it has fewer bars than the tune, it begins again.</summary>
internal sealed class TuneVoice
{
    private const double Release = 0.06;
    private static readonly int[] Divisions = [1, 2, 3, 4, 6, 8, 12, 16];

    private readonly List<Note> played = [];
    private bool isSilent = true;

    public Wave Wave { get; init; }
    public float Volume { get; init; } = 1;

    /// <summary>Seconds until a note is loudest.</summary>
    public double Attack { get; init; } = 0.005;

    /// <summary>Seconds until a third of a note's loudness is left.</summary>
    public double Ring { get; init; } = 1;

    /// <summary>
    /// Bars end with ";" or a line's end and are shared evenly by their notes, like "A4 C5 - .": "-" holds the note before it,
    /// "." is silence.
    /// </summary>
    public string[] Notes { get; init; } = [];

    public int Bars { get; private set; }

    /// <returns>The number of bars.</returns>
    public int Read(AssetFile file, string place)
    {
        if (Volume <= 0 || Attack <= 0 || Ring <= 0) file.Fail("\"volume\", \"attack\" and \"ring\" must be above 0", place);
        for (int line = 0; line < Notes.Length; line++)
        {
            foreach (string bar in Notes[line].Split(';'))
            {
                string[] words = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (!Divisions.Contains(words.Length))
                    file.Fail($"the bar \"{bar.Trim()}\" has {words.Length} notes; it can have {string.Join(", ", Divisions)}", $"{place}.notes[{line}]");
                for (int i = 0; i < words.Length; i++)
                    if (!Add(words[i], Bars + (double)i / words.Length, 1.0 / words.Length))
                        file.Fail($"\"{words[i]}\" is no note like A4, C#5 or Bb3, nor - or .", $"{place}.notes[{line}]");
                Bars++;
            }
        }
        return Bars;
    }

    public void AddTo(float[] samples, int bars)
    {
        double bar = (double)samples.Length / bars;
        for (int first = 0; first < bars; first += Bars)
            foreach (var note in played)
                Play(note.Pitch, samples, (int)((first + note.Start) * bar), (int)(note.Length * bar));
    }

    private void Play(double pitch, float[] samples, int start, int length)
    {
        var wave = new Oscillator(Wave);
        float attack = (float)(Attack * AudioClip.Rate), release = (float)(Release * AudioClip.Rate);
        float loudness = Volume, fading = (float)Math.Exp(-1 / (Ring * AudioClip.Rate));
        int end = length + (int)release;
        for (int i = 0, at = start; i < end && loudness > 0.0001f; i++, at++, loudness *= fading)
        {
            if (at == samples.Length) at = 0;
            float edge = Math.Min(1, Math.Min(i / attack, (end - i) / release));
            samples[at] += wave.Next(pitch) * loudness * edge;
        }
    }

    private bool Add(string word, double start, double length)
    {
        if (word == "-")
        {
            if (!isSilent) played[^1] = played[^1] with { Length = start + length - played[^1].Start };
            return true;
        }
        isSilent = word == ".";
        if (isSilent) return true;
        if (PitchOf(word) is not { } pitch) return false;
        played.Add(new Note(pitch, start, length));
        return true;
    }

    private static double? PitchOf(string word)
    {
        int step = word[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, 'B' => 11, _ => -1 };
        int sharp = word.Length > 1 ? word[1] switch { '#' => 1, 'b' => -1, _ => 0 } : 0;
        if (step < 0 || !int.TryParse(word.AsSpan(sharp == 0 ? 1 : 2), NumberStyles.None, CultureInfo.InvariantCulture, out int octave)
            || octave > 8) return null;
        const int fromA4 = -57; // to C0
        return 440 * Math.Pow(2, (fromA4 + step + sharp + 12 * octave) / 12.0);
    }

    /// <param name="Start">In bars.</param>
    private readonly record struct Note(double Pitch, double Start, double Length);
}
