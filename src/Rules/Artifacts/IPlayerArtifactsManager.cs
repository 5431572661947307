using Game.Characters;
using Game.Players;

namespace Game.Artifacts;

/// The artifacts of the player: owned, worn, made, upgraded, sold. Gold, missions of the dialogs and locks are the matter of ArtifactOperations.
public interface IPlayerArtifactsManager
{
    /// Tells how many there were before.
    event Action<int>? OnUnequippedArtifactsCountChanged;

    IReadOnlyDictionary<int, ArtifactInstanceData> Artifacts { get; }
    int UnequippedArtifactsCount { get; }
    int MaxUnequippedArtifactsCount { get; }
    bool IsArtifactInventoryFull => UnequippedArtifactsCount >= MaxUnequippedArtifactsCount;

    /// Also finds what enemies wear. The fallback player is asked only while nobody plays on this device.
    ArtifactInstanceData? GetArtifact(int serialId, IPlayer? fallbackPlayer = null);
    ArtifactInstanceData? GetEquippedArtifact(ICharacter character, ArtifactType artifactType);

    /// Adds them to the list, in the order in which they were put on.
    void PopulateEquippedArtifacts(ICharacter character, List<ArtifactInstanceData> equippedArtifacts);

    /// The places that the character could fill at once from the bag. No accessories, and locks don't matter.
    void PopulateAvailableAndEquippableArtifactSlots(ICharacter character, List<ArtifactType> resultBuffer);

    /// Refused where the character wears one of this type already. Whether he may wear it is the caller's matter.
    void EquipArtifact(ICharacter character, ArtifactInstanceData artifact, bool isEnemyCharacter = false);

    /// Without a character it is taken from all who believe to wear it.
    void UnEquipArtifact(ICharacter? character, ArtifactInstanceData artifact);

    /// Counts the bag only after all changes, so that an artifact on its way from hero to hero doesn't fill it.
    void BatchChanges(Action change);

    /// Belongs to nobody yet, and is as random as the chance around it.
    ArtifactInstanceData CreateNewArtifact(int artifactSetId, ArtifactType artifactType, int rank, int extraSubModifiers);

    /// Also into a full bag. The caller saves.
    void AddArtifactToPlayer(ArtifactInstanceData artifact, GameSource source);

    bool DeletePlayerArtifact(ArtifactInstanceData artifact, bool shouldFireSignal);
    bool DeletePlayerArtifact(int serialId);
    int DeletePlayerArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts);

    /// One level more. The caller has the gold, and saves.
    void UpgradeArtifact(ArtifactInstanceData artifact, bool isEnemyArtifact = false);
    float GetUpgradedPrimaryModifierValue(ArtifactInstanceData artifact);
    float GetMaxPrimaryModifierValue(ArtifactInstanceData artifact);

    /// How many were sold. The caller adds the gold.
    int SellArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalSellValue);
    bool SellArtifact(ArtifactInstanceData artifact, out int sellValue);

    /// Notes an artifact that was sold before it ever reached the bag.
    void RecordSoldArtifactFromConversion(ArtifactInstanceData? artifact, int sellValue);

    /// In the order in which they were sold.
    IReadOnlyList<SoldArtifactData> GetBuyBackableArtifacts();

    /// The price for all of them together. Those that weren't sold cost nothing.
    int GetBuyBackCost(params IEnumerable<ArtifactInstanceData> artifacts);

    /// The caller pays.
    bool BuyBackArtifact(ArtifactInstanceData artifact);
    int BuyBackArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalCost);
}
