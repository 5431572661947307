using Engine.Audio;

namespace Game.Sounds;

/// The music of the game. It is composed by code.
public static class MusicTracks
{
    static readonly int[] c = [0, 4, 7], e = [4, 7, 11], f = [5, 9, 12], g = [7, 11, 14], a = [9, 12, 16];

    public static readonly Sound Kingdom = new MusicTrackComposer(seed: 7, beat: .5f, key: 48).Over(c, a, f, g, c, e, f, g);

    /// Replaces the kingdom's usual music during a season in spring. Seasons are periods with special events.
    public static readonly Sound Spring = new MusicTrackComposer(seed: 37, beat: .46f, key: 50).Over(c, f, c, g, a, f, g, c);
    public static readonly Sound Summer = new MusicTrackComposer(seed: 41, beat: .42f, key: 52).Over(c, g, f, c, f, c, g, g);
    public static readonly Sound Autumn = new MusicTrackComposer(seed: 43, beat: .54f, key: 45).Over(a, e, f, c, a, e, f, e);
    public static readonly Sound Winter = new MusicTrackComposer(seed: 47, beat: .58f, key: 53).Over(f, c, a, e, f, c, g, c);

    public static readonly Sound Battle = new MusicTrackComposer(seed: 3, beat: .36f, key: 45).Over(a, f, c, g, a, f, e, e);

    /// The music for the preparation of an arena battle, and for the battle itself.
    public static readonly Sound Arena = new MusicTrackComposer(seed: 11, beat: .42f, key: 43).Over(a, g, f, g, a, g, f, e);
    public static readonly Sound Duel = new MusicTrackComposer(seed: 19, beat: .33f, key: 47).Over(a, a, f, g, a, f, g, e);

    /// The music for all dungeons except for the Phantom Portals, which have their own.
    public static readonly Sound Depths = new MusicTrackComposer(seed: 23, beat: .62f, key: 40).Over(a, f, a, e, f, a, e, e);
    public static readonly Sound Phantoms = new MusicTrackComposer(seed: 29, beat: .7f, key: 38).Over(e, f, e, a, f, e, a, e);

    public static readonly Sound Story = new MusicTrackComposer(seed: 31, beat: .58f, key: 50).Over(f, c, g, a, f, c, g, c);

    /// The music for advertisements, which the game shows as puppet shows.
    public static readonly Sound Puppets = new MusicTrackComposer(seed: 53, beat: .34f, key: 55).Over(c, f, g, c, a, f, g, c);
}
