using Game.Characters;
using Game.Players;

namespace Game.Artifacts;

/// The player's artifacts: owned, worn, created, upgraded and sold. Prices, missions and locks are handled by ArtifactOperations.
public interface IPlayerArtifactsManager
{
    /// Raised when the number of artifacts that no hero wears has changed. Passes the previous number.
    event Action<int>? OnUnequippedArtifactsCountChanged;

    IReadOnlyDictionary<int, ArtifactInstanceData> Artifacts { get; }
    int UnequippedArtifactsCount { get; }
    int MaxUnequippedArtifactsCount { get; }
    bool IsArtifactInventoryFull => UnequippedArtifactsCount >= MaxUnequippedArtifactsCount;

    /// Finds an artifact of the player or of an enemy. Null if none has this id. The fallback player is used only if there is no local player.
    ArtifactInstanceData? GetArtifact(int serialId, IPlayer? fallbackPlayer = null);
    ArtifactInstanceData? GetEquippedArtifact(ICharacter character, ArtifactType artifactType);

    /// Adds the worn artifacts to the list, in the order in which they were equipped.
    void PopulateEquippedArtifacts(ICharacter character, List<ArtifactInstanceData> equippedArtifacts);

    /// Finds empty slots for which the storage contains an artifact. Ignores accessories and slot locks.
    void PopulateAvailableAndEquippableArtifactSlots(ICharacter character, List<ArtifactType> resultBuffer);

    /// Equips an artifact. Refused if the slot isn't empty. The caller checks whether the character may wear it. isEnemyCharacter must be true for enemies,
    /// since their artifacts don't come from the player's storage.
    void EquipArtifact(ICharacter character, ArtifactInstanceData artifact, bool isEnemyCharacter = false);

    /// Removes an artifact from this character. If character is null, removes it from all characters that list it.
    void UnEquipArtifact(ICharacter? character, ArtifactInstanceData artifact);

    /// Makes several changes to artifacts at once and then updates the number of those in the storage, so that moving an artifact between heroes doesn't
    /// exceed the limit.
    void BatchChanges(Action change);

    /// Creates an artifact with random stats that doesn't belong to any player yet. Inside GameRandom.ScopedOverride, the stats follow from the given seed.
    ArtifactInstanceData CreateNewArtifact(int artifactSetId, ArtifactType artifactType, int rank, int extraSubModifiers);

    /// Adds an artifact, even to a full storage. The caller saves.
    void AddArtifactToPlayer(ArtifactInstanceData artifact, GameSource source);

    bool DeletePlayerArtifact(ArtifactInstanceData artifact, bool shouldFireSignal);
    bool DeletePlayerArtifact(int serialId);
    int DeletePlayerArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts);

    /// Upgrades an artifact by one level. The caller takes the gold and saves. With isEnemyArtifact, the upgrade doesn't count for the player's quests.
    void UpgradeArtifact(ArtifactInstanceData artifact, bool isEnemyArtifact = false);
    float GetUpgradedPrimaryModifierValue(ArtifactInstanceData artifact);
    float GetMaxPrimaryModifierValue(ArtifactInstanceData artifact);

    /// Removes sold artifacts and returns their number. The caller adds the gold.
    int SellArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalSellValue);
    bool SellArtifact(ArtifactInstanceData artifact, out int sellValue);

    /// Adds an artifact that was sold automatically, because it wasn't added to the storage, to the list from which the player can buy artifacts back.
    void RecordSoldArtifactFromConversion(ArtifactInstanceData? artifact, int sellValue);

    /// Artifacts that can be bought back, in the order of selling.
    IReadOnlyList<SoldArtifactData> GetBuyBackableArtifacts();

    /// The total price for buying these back. 0 for artifacts that weren't sold.
    int GetBuyBackCost(params IEnumerable<ArtifactInstanceData> artifacts);

    /// Returns a sold artifact to the storage. The caller takes the price. False if the artifact can't be bought back any more.
    bool BuyBackArtifact(ArtifactInstanceData artifact);
    int BuyBackArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalCost);
}
