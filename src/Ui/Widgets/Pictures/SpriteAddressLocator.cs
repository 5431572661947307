using Game.Characters.Definitions;

namespace Game.Widgets.Pictures;

/// Creates the addresses of hero images. The id of an address names the place where a component shows the image, so that a new image replaces the previous
/// one there.
public static class SpriteAddressLocator
{
    internal const string Folder = "Templates/Heroes";
    public const string ADDRESS_PREFIX = $"Assets/{Folder}";

    public readonly record struct Address(string? value, string? id)
    {
        public bool IsValid => !string.IsNullOrEmpty(value) && !string.IsNullOrEmpty(id);

        public override string ToString() => $"{value} ({id})";
    }

    public static Address SkinByName(string skinName, string id) => At($"/Skins/{skinName}.png", id);
    public static Address HeadByClassName(string className, string id) => At($"/HeadImages/All/{className}.png", id);
    public static Address EvoHeadByClassName(string className, string id) => At($"/HeadImages/Heads/{className}.png", id);

    public static Address ShardByClassName(CharacterBaseData baseData, string id)
        => At($"/Shards/{(baseData.IsDragon ? "DragonShardImages" : "ShardImages")}/{baseData.CharClass}.png", id);

    public static Address ShardPanelPortraitByClassName(CharacterBaseData baseData, string id) => HeadByClassName(baseData.CharClass, id);
    public static Address ByPath(string path, string id) => new(path, id);

    static Address At(string path, string id) => new(ADDRESS_PREFIX + path, id);
}
