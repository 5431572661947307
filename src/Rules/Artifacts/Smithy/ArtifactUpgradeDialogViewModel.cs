using Game.Characters;
using Game.Players;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Smithy;

/// The state of the upgrade dialog: cost and effect of the next level, and of several levels at once.
public sealed class ArtifactUpgradeDialogViewModel
{
    const int PLAYER_LEVEL_TO_UNLOCK_AUTO_UPGRADE = 20;

    readonly ArtifactOperations operations;
    readonly IArtifactAutoEquipManager autoEquipManager;
    readonly ILocalPlayerProvider players;

    ArtifactUpgradeDialogViewModel(ArtifactInstanceData artifact, ArtifactOperations operations, IArtifactAutoEquipManager autoEquipManager,
        ILocalPlayerProvider players)
    {
        (Artifact, this.operations, this.autoEquipManager, this.players) = (artifact, operations, autoEquipManager, players);
        SelectNextAutoUpgradeOption();
    }

    public sealed class Factory(ArtifactOperations operations, IArtifactAutoEquipManager autoEquipManager, ILocalPlayerProvider players)
    {
        public ArtifactUpgradeDialogViewModel Create(ArtifactInstanceData artifact) => new(artifact, operations, autoEquipManager, players);
    }

    public ArtifactInstanceData Artifact { get; }
    public string Title => UpgradeDialog.GetTitle(Artifact.artifactType);
    public bool CanUpgrade => Artifact.level < MAX_LEVEL;
    public bool IsUpgradeLockedByPlayerLevel => CanUpgrade && Artifact.level >= operations.GetMaxArtifactLevelForPlayerLevel();

    /// The player level at which artifacts can be upgraded beyond their current maximum level.
    public int RequiredPlayerLevelForUpgrade => PlayerLevel switch { < 5 => 5, < 10 => 10, < 15 => 15, _ => 20 };

    public int GoldCost => operations.UpgradeGoldCost(Artifact, Artifact.level + 1);
    public bool HasEnoughGold => players.LocalPlayer?.gold >= GoldCost;

    /// What upgrading the artifact to the next multiple of four levels adds: a new sub-stat, or a better one. Null if it can't be upgraded.
    public string? LevelUnlockText
    {
        get
        {
            if (!CanUpgrade) return null;
            var steps = Artifact.level / LEVELS_FOR_SUB_MOD_UPGRADE;
            var next = GetSubModifierUnlockLevel(Artifact.level / LEVELS_FOR_SUB_MOD_UPGRADE);
            return steps < Artifact.ExtraSubModifiers ? UpgradeDialog.LevelUpgradeTitle(next) : UpgradeDialog.LevelUnlockTitle(next);
        }
    }

    /// The wearer, if he would be stronger with other artifacts than this one, so that upgrading it wastes gold. Otherwise null.
    public ICharacter? BetterDressedWithout =>
        Artifact.IsEquipped && players.LocalPlayer?.GetCharacterBySerialId(Artifact.characterSerialId) is { } wearer
            && !autoEquipManager.Propose(wearer).Pieces.Contains(Artifact) ? wearer : null;

    public bool ShouldShowAutoUpgradeButton => CanUpgrade && PlayerLevel >= PLAYER_LEVEL_TO_UNLOCK_AUTO_UPGRADE;
    public ArtifactAutoUpgradeOptions SelectedAutoUpgradeOption { get; set; }
    public int AutoUpgradeLevel => SelectedAutoUpgradeOption.TargetLevel(Artifact.level);
    public (int Cost, bool HasEnough) AutoUpgradeCost
        => operations.UpgradeGoldCost(Artifact, AutoUpgradeLevel) is var cost ? (cost, players.LocalPlayer?.gold >= cost) : default;

    int PlayerLevel => players.LocalPlayer?.Level ?? 0;

    public static int GetSubModifierUnlockLevel(int index) => (index + 1) * LEVELS_FOR_SUB_MOD_UPGRADE;
    public bool IsSubModifierUnlockedNow(int index) => Artifact.level + 1 == GetSubModifierUnlockLevel(index);

    public ArtifactOperationError PerformUpgrade() => Perform(Artifact.level + 1);

    /// Upgrades the artifact to the chosen level. If that isn't possible, nothing changes.
    public ArtifactOperationError PerformAutoUpgrade() => Perform(AutoUpgradeLevel);

    ArtifactOperationError Perform(int targetLevel)
    {
        var error = operations.Upgrade(Artifact, targetLevel);
        if (error == ArtifactOperationError.None) SelectNextAutoUpgradeOption();
        return error;
    }

    void SelectNextAutoUpgradeOption() => SelectedAutoUpgradeOption = Enum.GetValues<ArtifactAutoUpgradeOptions>()
        .FirstOrDefault(option => option != ArtifactAutoUpgradeOptions.OneLevel && option.ShouldBeAvailable(Artifact.level));
}
