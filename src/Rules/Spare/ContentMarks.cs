using Game.Characters;

namespace Game.Spare;

// Attributes for content editing tools. The game doesn't read them, and there is no such tool yet.

/// What an id in the content refers to. The numbers are those of the editing tools.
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

/// The member contains the id of an item of this kind, so an editing tool can offer a selection.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SelectableGameItemAttribute(GameItemIdTypes itemIdType) : Attribute
{
    public SelectableGameItemAttribute(GameItemIdTypes itemIdType, CharacterTypes characterTypeFilter) : this(itemIdType)
        => CharacterTypeFilter = characterTypeFilter;

    public GameItemIdTypes ItemIdType => itemIdType;
    public CharacterTypes? CharacterTypeFilter { get; }
}

/// Marks a value in the game's content that may be left empty, for editing tools.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AllowNoneAttribute : Attribute;

/// An editing tool shows the value, but it can't be changed there.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LabelAttribute(int index = 0) : Attribute
{
    public int Index => index;
}

/// Marks a member that contains the name of a sorting layer.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SortingLayerAttribute(string defaultLayerName = "Default") : Attribute
{
    public string DefaultLayerName => defaultLayerName;
}
