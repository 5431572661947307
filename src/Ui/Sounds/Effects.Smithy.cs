using Engine.Audio;

namespace Game.Sounds;

/// The part of Effects with the sounds of the forge.
partial class Effects
{
    /// The sound of a normal hammer blow while an artifact is upgraded.
    public static readonly Sound HammerBlow = new(
        new Layer(Wave.Noise, 5200, 1400, Length: .07f, Volume: .45f),
        new Layer(Wave.Sine, 170, 70, Length: .14f, Volume: .7f),
        Layer.Note(Wave.Triangle, key: 93, start: 0, length: .32f, volume: .22f),
        Layer.Note(Wave.Sine, key: 100, start: .005f, length: .4f, volume: .14f))
    { Gain = -6 };

    /// The sound of the hammer's last blow, which completes an item.
    public static readonly Sound GreatHammerBlow = new(
        new Layer(Wave.Noise, 6500, 1100, Length: .12f, Volume: .6f),
        new Layer(Wave.Sine, 150, 45, Length: .26f, Volume: .9f),
        Layer.Note(Wave.Triangle, key: 88, start: 0, length: .7f, volume: .25f),
        Layer.Note(Wave.Triangle, key: 95, start: .04f, length: .8f, volume: .22f),
        Layer.Note(Wave.Sine, key: 100, start: .12f, length: .9f, volume: .18f))
    { Gain = -5 };

    /// Played when a glyph has improved an artifact.
    public static readonly Sound GlyphTakes = new(
        new Layer(Wave.Noise, 1800, 8000, Length: .3f, Volume: .16f, Attack: .2f) { Softness = .4f },
        Layer.Note(Wave.Sine, key: 79, start: .18f, length: .6f, volume: .28f, attack: .02f),
        Layer.Note(Wave.Sine, key: 86, start: .26f, length: .7f, volume: .26f, attack: .02f),
        Layer.Note(Wave.Triangle, key: 91, start: .34f, length: .8f, volume: .14f, attack: .02f))
    { Gain = -6 };

    /// Played when a glyph had no effect on an artifact.
    public static readonly Sound GlyphCrumbles = new(
        new Layer(Wave.Noise, 2400, 500, Length: .35f, Volume: .3f, Attack: .03f) { Softness = .6f },
        Layer.Note(Wave.Sine, key: 64, start: .05f, length: .3f, volume: .16f, attack: .03f))
    { Gain = -3 };
}
