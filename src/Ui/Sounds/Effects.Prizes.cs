/*
 * Builds each sound for rewards and defeats once, when the class is initialized, as a set of
 * layers placed in time by their starts. Layers made with Layer.Note hold one key, where 12 keys
 * are an octave, while the others run from their first number to their second. Layers overlap
 * wherever one starts before another ends, so changing a start or a length can open a gap. Gain is
 * set on the whole sound and leaves the balance between its layers as it is. The fields don't use
 * one another, so their order doesn't matter.
 */
using Engine.Audio;

namespace Game.Sounds;

/// The part of Effects with the sounds for rewards, victories and defeats.
partial class Effects
{
    /// <summary>
    /// The keys rise by 7 and then by 5, an octave in all. The starts are only .05 apart, so the
    /// notes ring together and end at .5, .65 and .8.
    /// </summary>
    public static readonly Sound Gem = new(
        Layer.Note(Wave.Sine, key: 91, start: 0, length: .5f, volume: .3f),
        Layer.Note(Wave.Sine, key: 98, start: .05f, length: .6f, volume: .25f),
        Layer.Note(Wave.Triangle, key: 103, start: .1f, length: .7f, volume: .12f))
    { Gain = -10 };

    /// <summary>
    /// Two single notes step down, then keys 57, 52 and 33 start together at .8. Each single note
    /// lasts .45 but the next starts after .4, so no gap is heard between them.
    /// </summary>
    public static readonly Sound Defeat = new(
        Layer.Note(Wave.Triangle, key: 64, start: 0, length: .45f, volume: .35f),
        Layer.Note(Wave.Triangle, key: 62, start: .4f, length: .45f, volume: .35f),
        Layer.Note(Wave.Triangle, key: 57, start: .8f, length: 1.4f, volume: .35f),
        Layer.Note(Wave.Triangle, key: 52, start: .8f, length: 1.4f, volume: .3f),
        Layer.Note(Wave.Sine, key: 33, start: .8f, length: 1.6f, volume: .4f))
    { Gain = -7 };

    /// <summary>
    /// The square layer runs from .1 to .22, inside the sine's .28, so it doesn't make the sound
    /// longer.
    /// </summary>
    public static readonly Sound ChestFalls = new(
        new Layer(Wave.Sine, 120, 45, Length: .28f, Volume: .9f),
        new Layer(Wave.Noise, 1400, 300, Length: .16f, Volume: .5f) { Softness = .3f },
        new Layer(Wave.Square, 310, 290, Length: .12f, Volume: .12f, Start: .1f))
    { Gain = -6 };

    /// Played before a chest opens.
    public static readonly Sound ChestRattles = new(
        new Layer(Wave.Square, 240, 200, Length: .05f, Volume: .14f) { Softness = .4f },
        new Layer(Wave.Noise, 2600, 900, Length: .06f, Volume: .25f, Start: .1f) { Softness = .3f },
        new Layer(Wave.Square, 270, 215, Length: .05f, Volume: .12f, Start: .2f) { Softness = .4f },
        new Layer(Wave.Noise, 3000, 1100, Length: .06f, Volume: .18f, Start: .3f) { Softness = .3f })
    { Gain = 1 };

    /// Played when a star appears, for example in the result of a battle.
    public static readonly Sound StarLands = new(
        new Layer(Wave.Sine, 190, 70, Length: .14f, Volume: .6f),
        Layer.Note(Wave.Triangle, key: 88, start: 0, length: .35f, volume: .25f),
        Layer.Note(Wave.Sine, key: 95, start: .02f, length: .5f, volume: .18f))
    { Gain = -6 };

    /// Played when a player or hero has reached a new level.
    public static readonly Sound NewLevel = new(
        Layer.Note(Wave.Triangle, key: 67, start: 0, length: .16f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 72, start: .1f, length: .16f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 76, start: .2f, length: .16f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 79, start: .3f, length: 1.1f, volume: .25f),
        Layer.Note(Wave.Triangle, key: 84, start: .3f, length: 1.2f, volume: .25f),
        Layer.Note(Wave.Sine, key: 100, start: .42f, length: 1.1f, volume: .12f))
    { Gain = -3 };

    /// <summary>
    /// The notes start at .3, just before the square layer ends at .35, which joins the two halves.
    /// </summary>
    public static readonly Sound ChestOpens = new(
        new Layer(Wave.Square, 180, 420, Length: .35f, Volume: .1f, Attack: .08f) { Softness = .6f },
        Layer.Note(Wave.Sine, key: 76, start: .3f, length: .7f, volume: .25f, attack: .03f),
        Layer.Note(Wave.Sine, key: 83, start: .38f, length: .8f, volume: .25f, attack: .03f),
        Layer.Note(Wave.Sine, key: 88, start: .46f, length: .9f, volume: .25f, attack: .03f))
    { Gain = -6 };

    /// <summary>
    /// The noise swells for .2 and the note enters at .22, so a change to the attack should move
    /// the note too.
    /// </summary>
    public static readonly Sound Reveal = new(
        new Layer(Wave.Noise, 2500, 9000, Length: .3f, Volume: .18f, Attack: .2f) { Softness = .3f },
        Layer.Note(Wave.Triangle, key: 79, start: .22f, length: .5f, volume: .35f))
    { Gain = -5 };

    /// <summary>
    /// Has the same plan as Reveal, but longer: the noise swells for .35, then four notes enter
    /// from .4 on and the last ends at 2.
    /// </summary>
    public static readonly Sound GreatReveal = new(
        new Layer(Wave.Noise, 1500, 11000, Length: .5f, Volume: .22f, Attack: .35f) { Softness = .3f },
        Layer.Note(Wave.Triangle, key: 72, start: .4f, length: 1.2f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 79, start: .46f, length: 1.2f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 84, start: .52f, length: 1.3f, volume: .3f),
        Layer.Note(Wave.Sine, key: 96, start: .6f, length: 1.4f, volume: .15f))
    { Gain = -7 };

    /// The sound for the progress of a quest: it has increased, is counted up, or is completed.
    public static readonly Sound Progress = new(Layer.Note(Wave.Triangle, key: 76, start: 0, length: .18f, volume: .3f)) { Gain = -3 };
    /// <summary>
    /// Very short, at .06, so that quick repetitions hardly overlap.
    /// </summary>
    public static readonly Sound Count = new(Layer.Note(Wave.Square, key: 88, start: 0, length: .06f, volume: .15f)) { Gain = 2 };

    /// <summary>
    /// Starts on the same key as Progress, then rises by 7.
    /// </summary>
    public static readonly Sound Done = new(
        Layer.Note(Wave.Triangle, key: 76, start: 0, length: .2f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 83, start: .12f, length: .5f, volume: .35f))
    { Gain = -6 };
}
