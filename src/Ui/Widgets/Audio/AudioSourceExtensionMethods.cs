using Engine;
using Engine.Audio;

namespace Game.Widgets.Audio;

/// Plays audio sources according to the player's settings.
public static class AudioSourceExtensionMethods
{
    extension(AudioSource? source)
    {
        /// Mutes the audio source if sound effects are disabled. Doesn't affect the game's music.
        public void CheckShouldMute()
        {
            if (source is not null && source != AudioManager.Instance.MusicAudioSource) source.IsMuted = !AudioManager.AllowSfx;
        }

        /// Plays background music. Without a clip, plays the one that the audio source already has. If music is disabled, only assigns the clip.
        public void CheckAndPlayBGM(Sound? clip = null)
        {
            if (source is null) return;
            source.Clip = clip ?? source.Clip;
            if (AudioManager.AllowMusic) source.Play();
        }

        /// Plays a sound in addition to those that are already playing. Without a clip, plays the one that the audio source already has. Does nothing if
        /// sound effects are disabled.
        public void CheckAndPlaySFX(Sound? clip = null)
        {
            if (source is null || !AudioManager.AllowSfx) return;
            source.Clip = clip ?? source.Clip;
            if (source.Clip is { } sound) source.PlayOnce(sound);
        }
    }

    /// Mutes the first audio source on the object or anything inside it, if sound effects are disabled.
    public static void CheckShouldMute(this SceneObject source) => source.GetAll<AudioSource>(includeInactive: false).FirstOrDefault().CheckShouldMute();
}
