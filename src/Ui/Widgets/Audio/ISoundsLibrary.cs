using Engine.Audio;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

public interface ISoundsLibrary
{
    /// Null if there is no such sound.
    AssetRef<Sound>? GetSound(string soundId);
}
