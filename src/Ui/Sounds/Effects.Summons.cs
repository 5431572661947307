/*
 * Builds the sounds for summoning characters and hatching eggs, each created once when the class
 * is initialized and then only read. The sounds for better results are longer and have more
 * layers: LightRises has two and ends at .6, while GreatLightRises has five and ends at 1.24.
 * Within a sound, the starts decide what is heard as a melody and what as a chord, so notes that
 * belong to a chord must keep the same start. LightRises is the one sound here that sets no Gain
 * and so keeps the default.
 */
using Engine.Audio;

namespace Game.Sounds;

/// The part of Effects with the sounds of summoning heroes and dragons.
partial class Effects
{
    /// Played when the summoning circle appears.
    public static readonly Sound CircleBurns = new(
        new Layer(Wave.Noise, 300, 2400, Length: .7f, Volume: .4f, Attack: .2f) { Softness = .6f },
        new Layer(Wave.Triangle, 73, 110, Length: 1.3f, Volume: .4f, Attack: .5f),
        new Layer(Wave.Sine, 220, 330, Length: 1.2f, Volume: .16f, Attack: .6f))
    { Gain = -3 };

    /// The sound of the light when a common, uncommon or rare character is summoned.
    public static readonly Sound LightRises = new(
        new Layer(Wave.Sine, 330, 660, Length: .5f, Volume: .24f, Attack: .25f),
        Layer.Note(Wave.Triangle, key: 76, start: .1f, length: .5f, volume: .18f, attack: .04f));

    /// The sound of the light when an epic or legendary character is summoned.
    public static readonly Sound GreatLightRises = new(
        new Layer(Wave.Triangle, 82, 165, Length: 1.1f, Volume: .42f, Attack: .4f),
        new Layer(Wave.Noise, 900, 7000, Length: 1, Volume: .14f, Attack: .6f) { Softness = .4f },
        Layer.Note(Wave.Sine, key: 69, start: 0, length: .9f, volume: .18f, attack: .1f),
        Layer.Note(Wave.Sine, key: 72, start: .22f, length: .8f, volume: .18f, attack: .1f),
        Layer.Note(Wave.Sine, key: 76, start: .44f, length: .8f, volume: .2f, attack: .1f))
    { Gain = -3 };

    /// Played when the light of a summoning changes to gold, for a legendary result.
    public static readonly Sound LightTurnsGold = new(
        new Layer(Wave.Sine, 150, 45, Length: .5f, Volume: .7f),
        new Layer(Wave.Noise, 9000, 3000, Length: .45f, Volume: .22f) { Softness = .3f },
        Layer.Note(Wave.Triangle, key: 79, start: 0, length: .9f, volume: .24f),
        Layer.Note(Wave.Triangle, key: 83, start: .1f, length: .9f, volume: .24f),
        Layer.Note(Wave.Triangle, key: 86, start: .2f, length: .9f, volume: .24f),
        Layer.Note(Wave.Sine, key: 98, start: .3f, length: 1, volume: .14f))
    { Gain = -7 };

    /// <summary>
    /// Two short notes lead to a chord of keys 76, 81 and 84, which share the start .24. The lead
    /// notes last .16 but are .12 apart, so each overlaps the next by .04. The high sine note
    /// enters at .4, when the chord already sounds, and ends last, at 1.5.
    /// </summary>
    public static readonly Sound EpicFanfare = new(
        new Layer(Wave.Sine, 130, 50, Length: .3f, Volume: .6f),
        Layer.Note(Wave.Triangle, key: 69, start: 0, length: .16f, volume: .32f),
        Layer.Note(Wave.Triangle, key: 72, start: .12f, length: .16f, volume: .32f),
        Layer.Note(Wave.Triangle, key: 76, start: .24f, length: 1.1f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 81, start: .24f, length: 1.2f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 84, start: .24f, length: 1.2f, volume: .24f),
        Layer.Note(Wave.Sine, key: 100, start: .4f, length: 1.1f, volume: .12f))
    { Gain = -5 };

    /// <summary>
    /// Four lead notes, on keys 67, 67, 72 and 76, run up to a chord of four notes that share the
    /// start .6. The first note ends at .16 and its repetition starts at .14, so the two nearly
    /// join. The chord's notes end one after another, from 2.1 to 2.4, and the two high sine notes
    /// fade last, at 2.56 and 2.58. The square layer has the same number twice, so it stays level
    /// under the first note while the sine falls from 120 to 36.
    /// </summary>
    public static readonly Sound LegendaryFanfare = new(
        new Layer(Wave.Sine, 120, 36, Length: .55f, Volume: .9f),
        new Layer(Wave.Noise, 10000, 4000, Length: 1.2f, Volume: .16f) { Softness = .3f },
        new Layer(Wave.Square, 392, 392, Length: .16f, Volume: .14f) { Softness = .7f },
        Layer.Note(Wave.Triangle, key: 67, start: 0, length: .16f, volume: .32f),
        Layer.Note(Wave.Triangle, key: 67, start: .14f, length: .1f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 72, start: .24f, length: .2f, volume: .34f),
        Layer.Note(Wave.Triangle, key: 76, start: .42f, length: .2f, volume: .34f),
        Layer.Note(Wave.Triangle, key: 72, start: .6f, length: 1.5f, volume: .26f),
        Layer.Note(Wave.Triangle, key: 76, start: .6f, length: 1.6f, volume: .26f),
        Layer.Note(Wave.Triangle, key: 79, start: .6f, length: 1.7f, volume: .3f),
        Layer.Note(Wave.Triangle, key: 84, start: .6f, length: 1.8f, volume: .26f),
        Layer.Note(Wave.Sine, key: 96, start: .66f, length: 1.9f, volume: .16f),
        Layer.Note(Wave.Sine, key: 103, start: .78f, length: 1.8f, volume: .1f))
    { Gain = -3 };

    /// Played when an egg moves before it hatches.
    public static readonly Sound EggRocks = new(
        new Layer(Wave.Sine, 420, 300, Length: .06f, Volume: .25f),
        new Layer(Wave.Sine, 360, 260, Length: .06f, Volume: .22f, Start: .2f))
    { Gain = -1 };

    /// <summary>
    /// Three separate bursts of noise, at 0, .12 and .26, with silence between them, for example
    /// from .06 to .12. Longer layers would close these gaps and blur the cracks into one. The
    /// square layer lies inside the first burst.
    /// </summary>
    public static readonly Sound EggCracks = new(
        new Layer(Wave.Noise, 5200, 1800, Length: .06f, Volume: .4f),
        new Layer(Wave.Square, 900, 600, Length: .03f, Volume: .14f, Start: .02f),
        new Layer(Wave.Noise, 4400, 1500, Length: .05f, Volume: .34f, Start: .12f),
        new Layer(Wave.Noise, 6000, 1600, Length: .08f, Volume: .4f, Start: .26f))
    { Gain = -3 };

    /// <summary>
    /// Noise and sine start together as a single blow, unlike the separate bursts of EggCracks. The
    /// note runs from .06 to .36 and so outlasts the noise, which ends at .28.
    /// </summary>
    public static readonly Sound EggBursts = new(
        new Layer(Wave.Noise, 6000, 700, Length: .28f, Volume: .55f) { Softness = .3f },
        new Layer(Wave.Sine, 200, 60, Length: .22f, Volume: .6f),
        Layer.Note(Wave.Triangle, key: 91, start: .06f, length: .3f, volume: .14f))
    { Gain = -5 };

    /// Played for each of several summoned heroes when he appears.
    public static readonly Sound GuestLands = new(
        new Layer(Wave.Sine, 210, 90, Length: .09f, Volume: .35f),
        Layer.Note(Wave.Triangle, key: 81, start: .01f, length: .14f, volume: .14f))
    { Gain = -2 };
}
