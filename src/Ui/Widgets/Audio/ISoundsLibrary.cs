using Engine.Audio;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

public interface ISoundsLibrary
{
    /// Null if there is no sound with this id.
    AssetRef<Sound>? GetSound(string soundId);
}
