/*
 * Defines each sound by numbers, as one or more layers of a plain wave or noise that are combined
 * in a Sound. The fields are created once and don't refer to each other, so their order is free.
 * Start shifts a layer against the others, so a sequence within one sound is made by giving its
 * layers different starts. Gain then applies to the sound as a whole, while Volume balances its
 * layers.
 */
using Engine.Audio;

namespace Game.Sounds;

/// The part of Effects with the sounds of battles.
partial class Effects
{
    public static readonly Sound Step = new(new Layer(Wave.Noise, 900, 300, Length: .07f, Volume: .2f) { Softness = .6f }) { Gain = -3 };
    /// <summary>
    /// A variant of Step with lower numbers, slightly longer and with 1 less Gain, so that the two
    /// can be told apart.
    /// </summary>
    public static readonly Sound OtherStep = new(new Layer(Wave.Noise, 700, 240, Length: .08f, Volume: .2f) { Softness = .6f }) { Gain = -4 };

    public static readonly Sound Thud = new(
        new Layer(Wave.Sine, 170, 55, Length: .16f, Volume: .7f),
        new Layer(Wave.Noise, 2400, 500, Length: .09f, Volume: .4f) { Softness = .3f })
    { Gain = -4 };

    /// <summary>
    /// Built like Thud, but both layers are higher and shorter. The equal Gain keeps the two
    /// comparable.
    /// </summary>
    public static readonly Sound Smack = new(
        new Layer(Wave.Sine, 210, 70, Length: .13f, Volume: .65f),
        new Layer(Wave.Noise, 3600, 800, Length: .08f, Volume: .4f) { Softness = .2f })
    { Gain = -4 };

    /// The sound of a blocked hit.
    public static readonly Sound Clank = new(
        new Layer(Wave.Triangle, 1320, 1240, Length: .3f, Volume: .3f),
        new Layer(Wave.Square, 1870, 1800, Length: .14f, Volume: .1f),
        new Layer(Wave.Noise, 7000, 2500, Length: .05f, Volume: .35f))
    { Gain = -2 };

    /// <summary>
    /// The triangle layer ends last, at .03 + .4 = .43, after the other two with .34 and .26. Its
    /// low volume keeps it behind them.
    /// </summary>
    public static readonly Sound Crunch = new(
        new Layer(Wave.Sine, 130, 38, Length: .34f, Volume: .8f),
        new Layer(Wave.Noise, 5200, 400, Length: .26f, Volume: .55f),
        new Layer(Wave.Triangle, 1760, 1650, Length: .4f, Volume: .14f, Start: .03f))
    { Gain = -6 };

    /// <summary>
    /// The noise is twice as long as the triangle, .22 against .11, so it remains when that has
    /// ended.
    /// </summary>
    public static readonly Sound Bow = new(
        new Layer(Wave.Triangle, 330, 180, Length: .11f, Volume: .4f),
        new Layer(Wave.Noise, 8000, 3000, Length: .22f, Volume: .16f, Attack: .04f))
    { Gain = -1 };

    /// <summary>
    /// The numbers of the noise rise, where those of Puff fall.
    /// </summary>
    public static readonly Sound Whoosh = new(new Layer(Wave.Noise, 900, 4200, Length: .3f, Volume: .35f, Attack: .1f) { Softness = .5f }) { Gain = -1 };

    /// <summary>
    /// Both layers triple, from 330 to 990 and from 495 to 1485, so they keep their ratio of 1.5.
    /// The long Attack puts the weight near the end. Gain is left at its default.
    /// </summary>
    public static readonly Sound Gather = new(
        new Layer(Wave.Sine, 330, 990, Length: .55f, Volume: .22f, Attack: .35f),
        new Layer(Wave.Triangle, 495, 1485, Length: .55f, Volume: .12f, Attack: .35f));

    public static readonly Sound Zap = new(
        new Layer(Wave.Triangle, 1500, 380, Length: .22f, Volume: .3f),
        new Layer(Wave.Noise, 6000, 1500, Length: .18f, Volume: .14f))
    { Gain = -1 };

    public static readonly Sound Blast = new(
        new Layer(Wave.Noise, 2600, 140, Length: .55f, Volume: .8f) { Softness = .55f },
        new Layer(Wave.Sine, 105, 34, Length: .45f, Volume: .7f))
    { Gain = -5 };

    /// <summary>
    /// The notes enter one by one over the noise. The last ends at .24 + .5 = .74, well after the
    /// noise with its length of .4.
    /// </summary>
    public static readonly Sound Frost = new(
        new Layer(Wave.Noise, 12000, 5000, Length: .4f, Volume: .2f, Attack: .08f),
        Layer.Note(Wave.Sine, key: 100, start: .08f, length: .3f, volume: .16f),
        Layer.Note(Wave.Sine, key: 95, start: .15f, length: .3f, volume: .16f),
        Layer.Note(Wave.Sine, key: 103, start: .24f, length: .5f, volume: .16f))
    { Gain = -5 };

    /// <summary>
    /// Four separate rising blips: the second ends at .13 + .08 = .21, before the third starts at
    /// .23, and that ends at .33, before .37.
    /// </summary>
    public static readonly Sound Bubbles = new(
        new Layer(Wave.Sine, 240, 520, Length: .09f, Volume: .35f),
        new Layer(Wave.Sine, 300, 680, Length: .08f, Volume: .3f, Start: .13f),
        new Layer(Wave.Sine, 200, 460, Length: .1f, Volume: .3f, Start: .23f),
        new Layer(Wave.Sine, 340, 760, Length: .08f, Volume: .22f, Start: .37f))
    { Gain = -3 };

    /// <summary>
    /// Each layer rises, but starts 100 lower than the one before. They don't overlap: the first
    /// ends at .06 + .12 = .18, before .2.
    /// </summary>
    public static readonly Sound Dizzy = new(
        new Layer(Wave.Sine, 1500, 2100, Length: .12f, Volume: .16f, Start: .06f),
        new Layer(Wave.Sine, 1400, 1950, Length: .12f, Volume: .14f, Start: .2f),
        new Layer(Wave.Sine, 1300, 1800, Length: .14f, Volume: .12f, Start: .34f))
    { Gain = -3 };

    /// <summary>
    /// The late high note ends together with the second one: .25 + .4 and .05 + .6 are both .65.
    /// </summary>
    public static readonly Sound Ward = new(
        Layer.Note(Wave.Triangle, key: 62, start: 0, length: .6f, volume: .28f, attack: .12f),
        Layer.Note(Wave.Triangle, key: 69, start: .05f, length: .6f, volume: .24f, attack: .12f),
        Layer.Note(Wave.Sine, key: 93, start: .25f, length: .4f, volume: .14f))
    { Gain = -5 };

    /// <summary>
    /// Nothing starts before .08, so a sound played at the same moment is heard first. The notes
    /// overlap, unlike the blips of Bubbles.
    /// </summary>
    public static readonly Sound Shatter = new(
        new Layer(Wave.Noise, 12000, 4500, Length: .3f, Volume: .4f, Start: .08f),
        Layer.Note(Wave.Triangle, key: 99, start: .09f, length: .16f, volume: .15f),
        Layer.Note(Wave.Triangle, key: 94, start: .15f, length: .18f, volume: .13f),
        Layer.Note(Wave.Triangle, key: 102, start: .22f, length: .22f, volume: .1f))
    { Gain = -5 };

    /// <summary>
    /// Two overlapping notes, the second 7 keys higher. Bane is the counterpart, whose second note
    /// is 6 keys lower.
    /// </summary>
    public static readonly Sound Boon = new(
        Layer.Note(Wave.Triangle, key: 72, start: 0, length: .2f, volume: .2f),
        Layer.Note(Wave.Triangle, key: 79, start: .09f, length: .4f, volume: .22f))
    { Gain = -3 };

    public static readonly Sound Bane = new(
        Layer.Note(Wave.Triangle, key: 58, start: 0, length: .22f, volume: .26f),
        Layer.Note(Wave.Triangle, key: 52, start: .11f, length: .45f, volume: .28f))
    { Gain = -4 };

    /// <summary>
    /// All layers rise and have a long Attack, so the sound swells instead of striking.
    /// </summary>
    public static readonly Sound Summoning = new(
        new Layer(Wave.Triangle, 98, 196, Length: .9f, Volume: .35f, Attack: .4f),
        new Layer(Wave.Sine, 294, 622, Length: .9f, Volume: .2f, Attack: .5f),
        new Layer(Wave.Noise, 800, 6000, Length: .7f, Volume: .12f, Attack: .4f) { Softness = .4f })
    { Gain = -1 };

    /// <summary>
    /// The low layer starts at .5, just after the falling one has ended at .08 + .4 = .48. Changing
    /// that length means moving this start.
    /// </summary>
    public static readonly Sound Fall = new(
        new Layer(Wave.Triangle, 392, 147, Length: .4f, Volume: .25f, Start: .08f),
        new Layer(Wave.Sine, 110, 45, Length: .2f, Volume: .6f, Start: .5f))
    { Gain = -5 };

    /// <summary>
    /// Five short knocks at uneven distances of .09, .07, .09 and .06, none overlapping the next.
    /// They only begin at .3. The volumes are low, and this is the only sound here with a positive
    /// Gain.
    /// </summary>
    public static readonly Sound Bones = new(
        new Layer(Wave.Square, 760, 620, Length: .04f, Volume: .2f, Start: .3f),
        new Layer(Wave.Square, 980, 800, Length: .04f, Volume: .2f, Start: .39f),
        new Layer(Wave.Square, 640, 520, Length: .05f, Volume: .22f, Start: .46f),
        new Layer(Wave.Square, 860, 700, Length: .04f, Volume: .16f, Start: .55f),
        new Layer(Wave.Square, 560, 470, Length: .05f, Volume: .12f, Start: .61f))
    { Gain = 6 };

    public static readonly Sound Puff = new(new Layer(Wave.Noise, 2200, 500, Length: .25f, Volume: .3f, Attack: .02f) { Softness = .6f }) { Gain = -3 };
}
