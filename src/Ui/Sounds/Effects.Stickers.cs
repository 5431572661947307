using Engine.Audio;

namespace Game.Sounds;

/// The part of Effects with the sounds of opening sticker packs.
partial class Effects
{
    public static readonly Sound PackTears = new(
        new Layer(Wave.Noise, 5200, 2600, Length: .14f, Volume: .4f) { Softness = .2f },
        new Layer(Wave.Noise, 3000, 7500, Length: .26f, Volume: .38f, Start: .1f) { Softness = .3f })
    { Gain = -5 };

    public static readonly Sound CardFlies = new(new Layer(Wave.Noise, 1400, 4600, Length: .2f, Volume: .22f, Attack: .06f) { Softness = .5f }) { Gain = 1 };

    /// Played when a sticker is placed in the album.
    public static readonly Sound Stamp = new(
        new Layer(Wave.Sine, 230, 80, Length: .1f, Volume: .6f),
        new Layer(Wave.Noise, 3200, 700, Length: .06f, Volume: .35f) { Softness = .3f })
    { Gain = -6 };

    /// The sound of revealing a sticker, with a higher pitch for each star.
    public static readonly Sound CardTurns1 = CardTurns(key: 72), CardTurns2 = CardTurns(key: 76),
        CardTurns3 = CardTurns(key: 79), CardTurns4 = CardTurns(key: 84), CardTurns5 = CardTurns(key: 88);

    static Sound CardTurns(int key) => new(
        new Layer(Wave.Noise, 2600, 1200, Length: .05f, Volume: .25f) { Softness = .4f },
        Layer.Note(Wave.Triangle, key, start: .03f, length: .3f, volume: .28f),
        Layer.Note(Wave.Sine, key + 12, start: .05f, length: .4f, volume: .12f))
    { Gain = key < 84 ? -3 : -4 };
}
