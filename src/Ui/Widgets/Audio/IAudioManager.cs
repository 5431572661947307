using Engine.Audio;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

/// Plays sounds as far as the player allows them, and the music of the screen that lies on top.
public interface IAudioManager
{
    void PlayEffect(AssetRef<Sound>? clipRef);
    void PlayRawClip(Sound clip);

    /// Goes over the music of the screens below, until it is popped by the same screen.
    void PushMusic(AssetRef<Sound>? track, string screenId);
    void PopMusic(AssetRef<Sound>? track, string screenId);

    void StopPlaying();
    void PauseMusic();
    void ResumeMusic();

    /// Gives back all sounds but those that are heard now.
    void HandleLowMemory();

    AssetRef<Sound> RuzOriBattleMusic { get; }
}
