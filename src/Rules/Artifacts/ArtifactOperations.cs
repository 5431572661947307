using Game.Analytics;
using Game.Characters;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Economy;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts;

/// The player's operations on artifacts: equip, sell, upgrade. Each checks its conditions, takes the price, updates missions and events, and saves once.
public sealed class ArtifactOperations(
    IPlayerArtifactsManager artifacts, IArtifactDataProvider artifactData,
    IArtifactAutoEquipManager autoEquip, GameEconomyDataObject economy, ILocalPlayerProvider players,
    IPlayerSideQuestManager missions, ILiveEventsActionsNotifier liveEvents,
    IAnalyticsManager analytics, IProjectContextSignalBus signals, ISaveGameService saves)
{
    IPlayer Player => players.LocalPlayer!;

    public ArtifactOperationError ObstacleToEquip(ICharacter character, ArtifactInstanceData artifact)
    {
        if (ArtifactUtils.IsLocked(economy.artifactsData.slotLockLevels[artifact.artifactType], character)) return ArtifactOperationError.SlotLocked;
        return artifactData.GetSetData(artifact.artifactSetId)?.Faction is { } faction
            && faction != character.Faction ? ArtifactOperationError.WrongFaction : ArtifactOperationError.None;
    }

    /// Equips an artifact, replaces the one in its slot, and removes it from another hero who wears it. An artifact from another hero passes through the
    /// storage, so if the slot is empty, the storage must not be full.
    public ArtifactOperationError Equip(ICharacter character, ArtifactInstanceData artifact)
    {
        if (ObstacleToEquip(character, artifact) is not ArtifactOperationError.None and var obstacle) return obstacle;
        if (!artifacts.Artifacts.ContainsKey(artifact.serialId)) return ArtifactOperationError.NotThere;
        if (artifact.IsEquipped && artifacts.GetEquippedArtifact(character, artifact.artifactType) is null && artifacts.IsArtifactInventoryFull)
            return ArtifactOperationError.InventoryFull;
        using (saves.BeginTransaction())
            artifacts.BatchChanges(() =>
            {
                if (artifacts.GetEquippedArtifact(character, artifact.artifactType) is { } equipped) artifacts.UnEquipArtifact(character, equipped);
                if (artifact.IsEquipped) UnequipFromOwner(artifact);
                artifacts.EquipArtifact(character, artifact);
            });
        signals.TryFire(new ArtifactEquippedSignal(artifact));
        return ArtifactOperationError.None;
    }

    public void AutoEquip(ICharacter character)
    {
        using (saves.BeginTransaction()) artifacts.BatchChanges(() => autoEquip.AutoEquip(character));
    }

    public ArtifactOperationError Unequip(ArtifactInstanceData artifact)
    {
        if (!artifact.IsEquipped) return ArtifactOperationError.NotThere;
        if (artifacts.IsArtifactInventoryFull) return ArtifactOperationError.InventoryFull;
        UnequipFromOwner(artifact);
        return ArtifactOperationError.None;
    }

    /// Removes all artifacts of a character, even if the storage is full.
    public void UnequipAll(ICharacter character)
    {
        using (saves.BeginTransaction())
            foreach (var serialId in character.EquippedArtifacts.Reverse().ToList())
                if (artifacts.GetArtifact(serialId) is { } artifact) artifacts.UnEquipArtifact(character, artifact);
                else character.Data.equippedArtifacts!.Remove(serialId);
    }

    /// True if selling these would leave no unworn artifact of this type (artifacts or accessories).
    public bool IsSellingAllUnequipped(IReadOnlyCollection<ArtifactInstanceData> toSell, ArtifactSetType setType) =>
        toSell.Count >= artifacts.Artifacts.Values.Count(artifact => !artifact.IsEquipped && artifact.artifactType.IsOfSetType(setType));

    /// Sells artifacts, including worn ones. Returns the gold that the player gets for them.
    public int Sell(IReadOnlyList<ArtifactInstanceData> toSell)
    {
        int count, gold;
        using (saves.BeginTransaction())
        {
            count = artifacts.SellArtifacts(toSell, out gold);
            if (gold > 0) Player.AddGold(gold);
        }
        if (count == 0) return 0;
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountSellArtifacts, count));
        analytics.ReportArtifactSell(count, gold);
        analytics.ReportGoldEarned(gold, "SellArtifact", Player.gold, null);
        return gold;
    }

    public int BuyBackTotalCost(IEnumerable<ArtifactInstanceData> toBuy) => artifacts.GetBuyBackCost(toBuy);

    public ArtifactOperationError ObstacleToBuyBack(IReadOnlyList<ArtifactInstanceData> toBuy)
    {
        if (artifacts.UnequippedArtifactsCount + toBuy.Count > artifacts.MaxUnequippedArtifactsCount) return ArtifactOperationError.InventoryFull;
        return Player.gold < BuyBackTotalCost(toBuy) ? ArtifactOperationError.InsufficientGold : ArtifactOperationError.None;
    }

    public ArtifactOperationError BuyBack(IReadOnlyList<ArtifactInstanceData> toBuy)
    {
        if (ObstacleToBuyBack(toBuy) is not ArtifactOperationError.None and var obstacle) return obstacle;
        int count, cost;
        using (saves.BeginTransaction())
        {
            count = artifacts.BuyBackArtifacts(toBuy, out cost);
            if (cost > 0) Player.SpendGold(cost, Wording.GameConsts.Artifacts.BuyBack.GOLD_SINK);
        }
        if (count == 0) return ArtifactOperationError.NotThere;
        analytics.ReportArtifactBuyBack(count, cost);
        return ArtifactOperationError.None;
    }

    public int GetMaxArtifactLevelForPlayerLevel() => Player.Level switch { < 5 => 8, < 10 => 12, _ => MAX_LEVEL };

    /// The gold for upgrading the artifact from its current level to this one.
    public int UpgradeGoldCost(ArtifactInstanceData artifact, int targetLevel) =>
        Enumerable.Range(artifact.level, Math.Max(0, targetLevel - artifact.level)).Sum(level => economy.artifactsData.upgradeValues[level][artifact.rank - 1]);

    public ArtifactOperationError ObstacleToUpgrade(ArtifactInstanceData artifact, int targetLevel) =>
        artifact.level >= MAX_LEVEL ? ArtifactOperationError.MaxLevel
        : targetLevel > GetMaxArtifactLevelForPlayerLevel() ? ArtifactOperationError.PlayerLevelTooLow
        : Player.gold < UpgradeGoldCost(artifact, targetLevel) ? ArtifactOperationError.InsufficientGold
        : ArtifactOperationError.None;

    /// Upgrades the artifact to this level and takes the gold. If that isn't possible, for example because the gold isn't enough for all levels, nothing
    /// changes and the reason is returned.
    public ArtifactOperationError Upgrade(ArtifactInstanceData artifact, int targetLevel)
    {
        if (ObstacleToUpgrade(artifact, targetLevel) is not ArtifactOperationError.None and var obstacle) return obstacle;
        using (saves.BeginTransaction())
            while (artifact.level < targetLevel) UpgradeOnce(artifact);
        return ArtifactOperationError.None;
    }

    void UpgradeOnce(ArtifactInstanceData artifact)
    {
        var cost = UpgradeGoldCost(artifact, artifact.level + 1);
        Player.SpendGold(cost, "ArtifactUpgrade");
        missions.PlayerAttemptedToUpgradeArtifact();
        artifacts.UpgradeArtifact(artifact);
        liveEvents.NotifyUpgradeArtifactAction(artifact.level, artifact.rank);
        missions.PlayerUpgradedArtifact(artifact);
        missions.NotifyCountMission(new CountUpgradeArtifactsOfTypePayload(artifact.artifactType, artifact.level - 1, artifact.level));
        analytics.ReportArtifactUpgrade(artifact, cost);
    }

    void UnequipFromOwner(ArtifactInstanceData artifact) => artifacts.UnEquipArtifact(Player.GetCharacterBySerialId(artifact.characterSerialId), artifact);
}
