/*
 * Writes bass, drums, chords and melody bar by bar into one shared list of layers, which Over
 * turns into a Sound. Only the melody draws random numbers, so the same seed, chords, beat and key
 * give the same track, and any added or reordered draw changes it.
 */
using Engine.Audio;

namespace Game.Sounds;

/// Composes music that can be repeated endlessly, with bass, drums and chords. The seed determines the melody.
sealed class MusicTrackComposer(int seed, float beat, int key)
{
    const int BeatsPerBar = 4, Octave = 12;
    const double Busy = .72, Passing = .2;
    readonly Random random = new(seed);
    readonly List<Layer> layers = [];

    /// Creates the track with one bar per chord. The notes of a chord are relative to the key.
    public Sound Over(params int[][] chords)
    {
        for (var bar = 0; bar < chords.Length; bar++)
        {
            var start = bar * BeatsPerBar * beat;
            AddRhythm(chords[bar], start);
            AddChord(chords[bar], start);
            AddMelody(chords[bar], start);
        }
        // The length is set to whole bars because the last melody note can end .4 beats later.
        // Four bars with a beat of .5 give 8.
        return new([.. layers]) { Length = chords.Length * BeatsPerBar * beat };
    }

    void AddRhythm(int[] chord, float start)
    {
        for (var i = 0; i < BeatsPerBar; i += 2)
        {
            var (strong, weak) = (start + i * beat, start + (i + 1) * beat);
            AddNote(chord[0] - Octave, strong, beat, volume: .35f);
            // The weak beat takes the chord's third note, so each chord needs at least three.
            AddNote(chord[2] - Octave, weak, beat, volume: .35f);
            layers.Add(new(Wave.Noise, 200, 60, Length: .09f, Volume: .4f, strong) { Softness = .2f });
            layers.Add(new(Wave.Noise, 8000, 6000, Length: .09f, Volume: .07f, weak) { Softness = .2f });
        }
    }

    void AddChord(int[] chord, float start)
    {
        foreach (var note in chord)
            layers.Add(Layer.Note(Wave.Sine, key + Octave + note, start, BeatsPerBar * beat, volume: .1f, attack: .25f));
    }

    void AddMelody(int[] chord, float start)
    {
        for (var half = 0; half < 2 * BeatsPerBar; half++)
        {
            // Fills about 72% of the eight half beats, or roughly six per bar.
            if (random.NextDouble() > Busy) continue;
            var note = chord[random.Next(chord.Length)] + (random.NextDouble() < Passing ? 2 : 0);
            AddNote(note + 2 * Octave, start + half * beat / 2, beat * .9f, volume: .2f);
        }
    }

    void AddNote(int note, float start, float length, float volume)
        => layers.Add(Layer.Note(Wave.Triangle, key + note, start, length, volume));
}
