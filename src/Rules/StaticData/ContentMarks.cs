using Game.Characters;

namespace Game.StaticData;

// Marks for tools in which content could be edited. The game reads none of them, and has no such tool yet.

/// What a member of the game's data names; the numbers are those of such tools.
public enum GameItemIdTypes
{
    CharacterId = 0,
    OverworldTileEffectId = 1,
    OfferBackground = 2,
    OfferLayoutType = 3,
    SoundLibraryName = 5,
    ArtifactSetId = 6,
    ColorsLibrary = 7,
    SummonType = 8,
}

/// Holds the id of an item of this kind, which a tool can offer to choose from.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SelectableGameItemAttribute(GameItemIdTypes itemIdType) : Attribute
{
    public SelectableGameItemAttribute(GameItemIdTypes itemIdType, CharacterTypes characterTypeFilter) : this(itemIdType)
        => CharacterTypeFilter = characterTypeFilter;

    public GameItemIdTypes ItemIdType => itemIdType;
    public CharacterTypes? CharacterTypeFilter { get; }
}

/// May be left empty.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AllowNoneAttribute : Attribute;

/// Shown, but not to be changed by hand.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LabelAttribute(int index = 0) : Attribute
{
    public int Index => index;
}

/// Names a layer of the stage.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SortingLayerAttribute(string defaultLayerName = "Default") : Attribute
{
    public string DefaultLayerName => defaultLayerName;
}
