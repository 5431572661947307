/*
 * Gives dungeon categories their music: the phantom portal has its own, the others share one.
 */
using Game.Widgets.Audio;

namespace Game.Dungeons;

static class DungeonMusicExtensions
{
    extension(RovuvodeCategory category)
    {
        public AudioManager.MusicType Music => category == RovuvodeCategory.Phantom ? AudioManager.MusicType.PhantomPortal : AudioManager.MusicType.Rovuvode;
    }
}
