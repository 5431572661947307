using Game.Artifacts;
using Game.Cloud;
using Game.Completion;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Workshops.Forge;

/// Creates several artifacts of one set. The price is only taken when the results are determined, so it isn't lost if that fails.
public sealed class ForgeManager(WorkshopDependencies services, ForgeArtifactGenerator generator,
    IRandomSeedBackendServices seeds, IFeatureCountersService counters)
    : Workshop(services, EmpireStructureType.Forge)
{
    const string Sink = "ForgeStartCraft";

    protected override Dictionary<int, TimeRange> Times => Player.data.ForgeManagerData.ForgeTimePerLevel;
    protected override Names Texts { get; } =
        new("LocalNotifications.Forge", "forge.level{0}.complete", "forge.invalid_level_refund", "Inbox.Message.ForgeProcessCancelled",
        Sink, "ForgeSkipCraft", "RefundCancelForgeCraft", "Forge");

    /// The first artifact that the forge has completed. Null while it is still working, or if the results aren't determined.
    public ArtifactInstanceData? ReadyPiece => ReadyLevel is { } level ? Results.GetValueOrDefault(level)?.gearArtifacts.FirstOrDefault() : null;

    Dictionary<int, PendingForgeRewards> Results => Player.data.ForgeManagerData.PendingForgeRewardsPerLevel;
    WorkshopConfig.ForgeLevelsConfigObject ForgeConfig => Services.Plan.Forge;

    /// The level of the forge's jobs at which artifacts of this set are most likely. Only considers unlocked levels, unless none of them can create the set;
    /// then returns the first locked one that can. Null if there is none or if there is no forge.
    public int? FindBestCraftingLevelForSet(int setId)
    {
        if (MaxLevelUnlocked == 0 || ForgeConfig.PossibleSetIds.All(set => set.Value != setId) || DataLoader.GetArtifactSetDataById(setId) is not { } wanted)
            return null;
        var levels = ForgeConfig.Levels.Select((level, index) => (Level: index + 1, Weight: level.CategoryProbabilityMap[wanted.Rarity]))
            .Where(level => level.Weight > 0).ToList();
        var open = levels.FindAll(level => level.Level <= MaxLevelUnlocked);
        return open.Count > 0 ? open.MaxBy(level => level.Weight).Level : levels.Count > 0 ? levels[0].Level : null;
    }

    protected override bool HasResult(int level) => Results.GetValueOrDefault(level)?.gearArtifacts.Count > 0;

    protected override IReadOnlyList<PlayerReward> TakeResult(int level)
        => Results.Remove(level, out var result) ? [.. result.gearArtifacts.Select(PlayerReward.OfArtifact)] : [];

    protected override async Task<bool> Roll(int level)
    {
        if (await Make(level, $"forge_{level}_{counters.GetCount(FeatureCounterType.ForgeArtifactCrafting, $"{level}") + 1}") is not { } artifacts)
            return false;
        if (artifacts.Count == 0)
        {
            VududuzLogger.LogReportedError($"The forge made nothing at level {level}. The job is free, and tries again when it is collected.");
            return true;
        }
        using var transaction = Services.Saves.BeginTransaction();

        // The player may have spent the resources since he started the job.
        if (Requirements(level).Any(requirement => !requirement.areRequirementsMet)) return false;
        Player.Pay(CostsOf(level), Sink);
        counters.AddCount(FeatureCounterType.ForgeArtifactCrafting, $"{level}", 1);
        Results[level] = new() { gearArtifacts = artifacts };
        return true;
    }

    protected override async Task<bool> RollMissingResult(int level)
    {
        var number = Math.Max(0, counters.GetCount(FeatureCounterType.ForgeArtifactCrafting, $"{level}")) + 1;
        if (await Make(level, $"forge_{level}_{number}_fallback") is not [_, ..] artifacts) return false;
        Results[level] = new() { gearArtifacts = artifacts };
        return true;
    }

    protected override IReadOnlyList<PlayerReward> Give(int level, IReadOnlyList<PlayerReward> result)
    {
        var grantedRewards = Services.Rewards.HandleRewards(result, Texts.Source, TabBarBehavior.Hide, shouldShowCompletionScreen: false);
        Services.Missions.PlayerCraftedArtifactInForge(level);
        return grantedRewards;
    }

    protected override bool GiveUp(int level) => Results.Remove(level);
    protected override void PayAtStart(int level) { }

    protected override PresentSimpleNotificationSignal? Toast(int level) =>
        new("Forge.InGameNotification.Title".Translate(), "Forge.InGameNotification.Body".Translate(), "anvil");

    protected override void ReportStart(int level, int seconds, bool isInstant) => Services.Analytics.ReportForgeStart(level, CostsOf(level), isInstant);

    protected override void ReportCancel(int level, EmpireStructureCosts refunded, long elapsedSeconds, long remainingSeconds) =>
        Services.Analytics.ReportJobCanceled("ForgeCraftCanceled", "ForgeLevel", level, refunded, elapsedSeconds, remainingSeconds);

    protected override void ReportSkip(int level, long totalSeconds, long remainingSeconds, int diamonds) =>
        Services.Analytics.ReportForgeSkipWithDiamonds(level, totalSeconds, remainingSeconds, diamonds);

    /// Creates the artifacts that a forge job of this level gives. Null if the server didn't provide a random seed.
    async Task<List<ArtifactInstanceData>?> Make(int level, string seedId)
    {
        var answer = await seeds.GetRandomSeed(default, new RandomSeedRequestDto(RandomSeedFeatureType.ForgeArtifactCrafting, seedId));
        if (answer is { IsOk: true, Value.seeds: [{ seed: var seed }, ..] })
            return generator.GenerateArtifactsFromSeed(seed, ForgeConfig.Levels[level - 1], ForgeConfig.PossibleSetIds);
        VududuzLogger.LogWarning($"The forge got no seed for {seedId}.");
        return null;
    }
}
