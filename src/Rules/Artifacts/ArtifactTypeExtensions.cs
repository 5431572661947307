/*
 * Sorts artifact types into set types, and supplies the valid types of each, random picks and a
 * display order. The lists are built once by running IsOfSetType over the enum, so its range
 * checks also decide what GetAllValidValues returns and GetRandomArtifactType can draw.
 */
namespace Game.Artifacts;

public static class ArtifactTypeExtensions
{
    /// <summary>
    /// Holds Weapon (0) to Boots (5) in enum order. RandomArtifact is -1, below the range, so a
    /// random draw can't return it.
    /// </summary>
    public static readonly IReadOnlyList<ArtifactType> AllValidArtifactValues =
        [.. Enum.GetValues<ArtifactType>().Where(type => type.IsOfSetType(ArtifactSetType.Artifacts))];
    public static readonly IReadOnlyList<ArtifactType> AllValidAccessoryValues =
        [.. Enum.GetValues<ArtifactType>().Where(type => type.IsOfSetType(ArtifactSetType.Accessories))];

    public static IReadOnlyList<ArtifactType> GetAllValidValues(this ArtifactSetType setType) => setType switch
    {
        ArtifactSetType.Artifacts => AllValidArtifactValues,
        ArtifactSetType.Accessories => AllValidAccessoryValues,
        _ => throw new ArgumentOutOfRangeException(nameof(setType), setType, null),
    };

    /// <summary>
    /// Compares numeric positions, so a new type must be placed inside the right range of the enum.
    /// RandomArtifact gives false for both set types.
    /// </summary>
    public static bool IsOfSetType(this ArtifactType type, ArtifactSetType setType) => setType switch
    {
        ArtifactSetType.Artifacts => type is >= ArtifactType.Weapon and <= ArtifactType.Boots,
        ArtifactSetType.Accessories => type is >= ArtifactType.Ring and <= ArtifactType.Banner,
        _ => throw new ArgumentOutOfRangeException(nameof(setType), setType, null),
    };

    /// <summary>
    /// Unlike IsOfSetType, this counts RandomArtifact as Artifacts, which fits
    /// GetRandomArtifactType, as that draws no accessories. Values outside the enum, such as 9,
    /// throw.
    /// </summary>
    public static ArtifactSetType GetSetType(this ArtifactType self) => self switch
    {
        >= ArtifactType.RandomArtifact and <= ArtifactType.Boots => ArtifactSetType.Artifacts,
        >= ArtifactType.Ring and <= ArtifactType.Banner => ArtifactSetType.Accessories,
        _ => throw new ArgumentOutOfRangeException(nameof(self), self, null),
    };

    /// A random type, never an accessory.
    public static ArtifactType GetRandomArtifactType() => AllValidArtifactValues.RandomElement();

    /// The position of an artifact type in sorted lists. Artifacts and accessories are numbered separately.
    public static int SortingValue(this ArtifactType self) => self switch
    {
        ArtifactType.RandomArtifact => -1,
        ArtifactType.Weapon or ArtifactType.Ring => 0,
        ArtifactType.Chestplate or ArtifactType.Amulet => 1,
        ArtifactType.Gauntlets or ArtifactType.Banner => 2,
        ArtifactType.Helmet => 3,
        ArtifactType.Shield => 4,
        ArtifactType.Boots => 5,
        _ => throw new ArgumentOutOfRangeException(nameof(self), self, null),
    };
}
