using Engine.Audio;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

/// Plays sound effects and the music of the top screen, according to the player's settings.
public interface IAudioManager
{
    void PlayEffect(AssetRef<Sound>? clipRef);
    void PlayRawClip(Sound clip);

    /// Plays music for a screen until the same screen calls PopMusic. Replaces the music of the screens below.
    void PushMusic(AssetRef<Sound>? track, string screenId);
    void PopMusic(AssetRef<Sound>? track, string screenId);

    void StopPlaying();
    void PauseMusic();
    void ResumeMusic();

    /// Releases all sounds that aren't currently playing.
    void HandleLowMemory();

    AssetRef<Sound> RuzOriBattleMusic { get; }
}
