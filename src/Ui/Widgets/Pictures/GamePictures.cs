/*
 * Turns an address into a painted picture: the file name says what to paint, and the folders
 * decide whether it is a hero or an icon. Names without a drawing give null.
 */
using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Widgets.Pictures;

/// What the game paints for the addresses of heroes and icons.
static class GamePictures
{
    /// Icons that have other names in their addresses.
    static readonly Dictionary<string, string> icons = new() { ["icon_gold3"] = "gold", ["icon_diamond"] = "diamond", ["icon_experience"] = "xp" };

    public static Still? Find(string address)
    {
        var name = Path.GetFileNameWithoutExtension(address);
        if (address.StartsWith(SpriteAddressLocator.Folder)) return Cast.Has(name) ? Hero(address, name) : null;
        // A name that isn't in the table stands for itself: "icon_gold3" becomes "gold", while
        // "chest" stays "chest".
        var icon = icons.GetValueOrDefault(name, name);
        return Drawings.HasIcon(icon) ? new IconPicture(icon) : null;
    }

    static Still Hero(string address, string name) => Path.GetFileName(Path.GetDirectoryName(address)) switch
    {
        "Skins" => new FigurePicture(name, Height: 150, IsAway: false),
        "ShardImages" or "DragonShardImages" => new ShardPicture(name),
        _ => new HeadPicture(name),
    };
}
