using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Widgets.Pictures;

/// Finds the drawn image for the address of a hero's image or an icon. An address looks like a file path.
static class GamePictureResolver
{
    /// The names of icon drawings, by the file name in the icon's address. Only contains icons for which the two names differ.
    static readonly Dictionary<string, string> icons = new() { ["icon_gold3"] = "gold", ["icon_diamond"] = "diamond", ["icon_experience"] = "xp" };

    public static StaticSprite? Find(string address)
    {
        var name = Path.GetFileNameWithoutExtension(address);
        if (address.StartsWith(SpriteAddressLocator.Folder)) return Cast.Has(name) ? Hero(address, name) : null;
        var icon = icons.GetValueOrDefault(name, name);
        return DrawingLibrary.HasIcon(icon) ? new IconPicture(icon) : null;
    }

    static StaticSprite Hero(string address, string name) => Path.GetFileName(Path.GetDirectoryName(address)) switch
    {
        "Skins" => new FigurePicture(name, Height: 150, IsAway: false),
        "ShardImages" or "DragonShardImages" => new ShardPicture(name),
        _ => new HeadPicture(name),
    };
}
