using Engine;
using Engine.Audio;

namespace Game.Widgets.Audio;

/// Lets sources be heard only as far as the player wants it.
public static class AudioSourceExtensionMethods
{
    extension(AudioSource? source)
    {
        /// All but the game's own music goes with the sound effects.
        public void CheckShouldMute()
        {
            if (source is not null && source != AudioManager.Instance.MusicAudioSource) source.IsMuted = !AudioManager.AllowSfx;
        }

        /// The clip is kept where it must not be heard now.
        public void CheckAndPlayBGM(Sound? clip = null)
        {
            if (source is null) return;
            source.Clip = clip ?? source.Clip;
            if (AudioManager.AllowMusic) source.Play();
        }

        /// On top of whatever is heard.
        public void CheckAndPlaySFX(Sound? clip = null)
        {
            if (source is null || !AudioManager.AllowSfx) return;
            source.Clip = clip ?? source.Clip;
            if (source.Clip is { } sound) source.PlayOnce(sound);
        }
    }

    /// The first source in the branch.
    public static void CheckShouldMute(this SceneObject source) => source.GetAll<AudioSource>(includeInactive: false).FirstOrDefault().CheckShouldMute();
}
