/*
 * Decides which features the player has unlocked and announces new ones. Guilds depend on the
 * guild hall, other features on a player level in byLevel or a won stage in byStage. Both tables
 * are filled once, at construction, while IsUnlocked works out its answer from the player's data
 * on every call. After Initialize, level-ups and first victories are turned into one
 * FeatureUnlockedSignal per feature through Announce.
 */
using Game.Campaign.Episodes;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Players;
using Game.Players.Levels;
using Game.StaticData;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Campaign;

public sealed partial class UnlockConditionsManager(
    ILocalPlayerProvider players, IPLayerProgressionConfigProvider progressionConfig, IEpisodeMapLookupService stages, IGameStaticDataContainer content,
    Lazy<IEmpireConfigProvider> empireConfig, IProjectContextSignalBus signals) : SignalListenerBase, IUnlockConditionsManager
{
    /// <summary>
    /// Keeps the order of StageConditions, so features that share a stage are listed and announced
    /// in that order.
    /// </summary>
    readonly OrderedDictionary<UnlockItemType, UnlockCondition> byStage = StageConditions(content.Milestones);

    /// The player level that unlocks each feature. If several levels list a feature, the last one counts.
    readonly Dictionary<UnlockItemType, int> byLevel = progressionConfig.GetAllLevelConfigs()
        .SelectMany(config => config.Benefits.UnlockedFeatures, (config, feature) => (Feature: feature, config.Level))
        .GroupBy(entry => entry.Feature).ToDictionary(entries => entries.Key, entries => entries.Last().Level);

    public override void Initialize()
    {
        // Covers every level gained, not only the last: going from 4 to 6 gives Range(5, 2), which
        // is levels 5 and 6.
        listening.To<LocalPlayerLeveledUpSignal>(signals, levelUp => Announce(
            Enumerable.Range(levelUp.StartLevel + 1, levelUp.EndLevel - levelUp.StartLevel)
                .SelectMany(level => progressionConfig.GetLevelConfig(level).Benefits.UnlockedFeatures)));
        // Replays announce nothing, since their features were unlocked by the first victory.
        listening.To<CampaignStageCompletedSignal>(signals, win => Announce(win.isFirstTime ? UnlockedFeatureTypes(win.stageId, win.sagaDifficulty) : []));
    }

    public bool IsUnlocked(UnlockItemType unlockItemType)
    {
        if (players.LocalPlayer is not { } player) return false;
        if (unlockItemType == UnlockItemType.Guilds) return player.data.EmpireData.IsStructureAtOrAboveLevel(EmpireStructureType.GuildHall, 1);
        // A level condition decides alone, even if the feature also has a stage. A feature in
        // neither table stays locked.
        if (byLevel.TryGetValue(unlockItemType, out var level)) return player.Level >= level;
        return byStage.TryGetValue(unlockItemType, out var stage) && player.data.GetSagaProgressData(stage.SagaDifficulty).DidCompleteStage(stage.StageId);
    }

    public string? UnlockStageId(UnlockItemType unlockItemType) => byStage.GetValueOrDefault(unlockItemType)?.StageId;

    /// <summary>
    /// Returns -1 if no level unlocks the feature; callers test for a negative level.
    /// </summary>
    public int GetUnlockLevel(UnlockItemType unlockItemType) => byLevel.GetValueOrDefault(unlockItemType, -1);

    /// <summary>
    /// The difficulty must match too, because SagaDifficulty2, 3 and 4 share one stage ID and
    /// differ only in the difficulty on which it must be won.
    /// </summary>
    public IReadOnlyList<UnlockItemType> UnlockedFeatureTypes(string stageId, SagaDifficulty sagaDifficulty) =>
    [
        .. from entry in byStage
           where entry.Value.StageId == stageId && entry.Value.SagaDifficulty == sagaDifficulty
           select entry.Key,
    ];

    /// <summary>
    /// The lookup in byStage can't fail, because the features come from its own keys.
    /// </summary>
    public IReadOnlyList<UnlockItemType> GetFeatureUnlockedPopupType(string stageId, SagaDifficulty sagaDifficulty) =>
        [.. UnlockedFeatureTypes(stageId, sagaDifficulty).Where(feature => byStage[feature].ShouldShowPopup)];

    void Announce(IEnumerable<UnlockItemType> features)
    {
        foreach (var feature in features) SafeInvoker.Run(() => signals.TryFire(new FeatureUnlockedSignal(feature)));
    }

    /// <summary>
    /// Static because a field initializer calls it. Entries that name no difficulty need a victory
    /// on Normal. Each harder difficulty needs the same stage won on the one below: SagaDifficulty3
    /// on Hard, SagaDifficulty4 on Brutal.
    /// </summary>
    static OrderedDictionary<UnlockItemType, UnlockCondition> StageConditions(GameProgressMilestonesDataObject milestones) => new()
    {
        [UnlockItemType.PillarsOfPower] = new(milestones.RuzOriArenaUnlockStage),
        [UnlockItemType.AscensionAltar] = new(milestones.AscensionAltarUnlockStage),
        [UnlockItemType.TrainingGrounds] = new(milestones.TrainingGroundsUnlockStage),
        [UnlockItemType.BlitzCompletion] = new(milestones.BlitzCompletionUnlockStage),
        [UnlockItemType.RankUpAltar] = new(milestones.RankUpAltarUnlockStage, ShouldShowPopup: false),
        [UnlockItemType.SagaDifficulty2] = new(milestones.SagaDifficultyUnlockStage),
        [UnlockItemType.SagaDifficulty3] = new(milestones.SagaDifficultyUnlockStage, SagaDifficulty.Hard),
        [UnlockItemType.SagaDifficulty4] = new(milestones.SagaDifficultyUnlockStage, SagaDifficulty.Brutal),
        [UnlockItemType.Seasons] = new(milestones.SeasonUnlockStage),
        [UnlockItemType.QuestProgressNotifications] = new(milestones.QuestProgressNotificationsUnlockStageId),
    };
}
