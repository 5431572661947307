using Engine;
using Engine.Audio;
using Game.Widgets.Audio;
using Infrastructure.Assets;
using Infrastructure.Chance;
using Infrastructure.Wiring;

namespace Game.Explore;

/// Plays a random one of the music tracks of the land that the player explores, as long as the land is visible.
public sealed class ExploreMusic : Component
{
    [Inject] readonly IAudioManager audio = null!;
    [Inject] readonly ExploreMapObject map = null!;
    AssetRef<Sound>? track;

    protected override void OnEnable()
    {
        if (map.Zone.backgroundMusicClipReferences is not [_, ..] tracks) return;
        track = new(tracks[GameRandom.Next(tracks.Count)]);
        audio.PushMusic(track, nameof(ExploreMusic));
    }

    protected override void OnDisable()
    {
        if (track is not null) audio.PopMusic(track, nameof(ExploreMusic));
        track = null;
    }
}
