using Engine.Audio;

namespace Game.Sounds;

/// The music of the game, from the scores in content/music.
public static class MusicTracks
{
    public static readonly Sound Kingdom = new Recording("music/home");

    /// Replaces the kingdom's usual music during a season in spring. Seasons are periods with special events.
    public static readonly Sound Spring = new Recording("music/home-spring");
    public static readonly Sound Summer = new Recording("music/home-summer");
    public static readonly Sound Autumn = new Recording("music/home-autumn");
    public static readonly Sound Winter = new Recording("music/home-winter");

    /// The music for lands and their maps.
    public static readonly Sound BarrowHills = new Recording("music/barrow-hills");
    public static readonly Sound NobodySleeps = new Recording("music/nobody-sleeps");
    public static readonly Sound LettersForTheDead = new Recording("music/letters-for-the-dead");
    public static readonly Sound KingsRoad = new Recording("music/kings-road");
    public static readonly Sound TheChart = new Recording("music/the-chart");

    /// The music for battles.
    public static readonly Sound Battle = new Recording("music/crossed-swords");
    public static readonly Sound PotsAndPikes = new Recording("music/pots-and-pikes");
    public static readonly Sound SaltAndReeds = new Recording("music/salt-and-reeds");
    public static readonly Sound SandAndSnow = new Recording("music/sand-and-snow");
    public static readonly Sound StoneAndFire = new Recording("music/stone-and-fire");
    public static readonly Sound TheBigOne = new Recording("music/the-big-one");

    /// The music for the preparation of an arena battle, and for the battle itself.
    public static readonly Sound Arena = new Recording("music/arena");
    public static readonly Sound Duel = new Recording("music/duel");

    /// The music for all dungeons except for the Phantom Portals, which share theirs with the Violet Woods.
    public static readonly Sound Depths = new Recording("music/depths");
    public static readonly Sound Phantoms = new Recording("music/violet-woods");

    public static readonly Sound Story = new Recording("music/story");

    /// The music for advertisements, which the game shows as puppet shows.
    public static readonly Sound Puppets = new Recording("music/puppets");
}
