using Engine.Audio;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

public interface ISoundsLibrary
{
    /// Finds a sound by its id. Null if there is none.
    AssetRef<Sound>? GetSound(string soundId);
}
