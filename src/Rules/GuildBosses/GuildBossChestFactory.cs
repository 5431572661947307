using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.StaticData.Tables;
using Game.Wording;

namespace Game.GuildBosses;

/// The chests of the bosses, wherever one is shown or opened: each holds the sets of its boss.
public sealed class GuildBossChestFactory(GuildBossesDataObject bosses, IArtifactDataProvider artifacts, IChanceRewardDataManager chests)
{
    /// Null if the reward is no chest, or the content has none with its id.
    public ChanceReward? Make(PlayerReward? reward, GuildBossType bossType, FactionGroup? factionGroup)
    {
        if (reward is not { IsChanceReward: true } || chests.GetChanceRewardBaseData(reward) is not { } chest) return null;
        var own = reward.GetCopy();
        own.overrideArtifactRewardMutationData = Create(chest.artifactRewardMutationData, bossType, factionGroup);
        return chests.ConvertToChanceReward(own);
    }

    /// Sets of factions are only included in the week of their league.
    public ArtifactRewardMutationData Create(ArtifactRewardMutationData? original, GuildBossType bossType, FactionGroup? factionGroup)
    {
        var known = original ?? new();
        var sets = (bosses.bossesData[bossType]?.possibleArtifactSetIds ?? []).Select(artifacts.GetSetData)
            .Where(set => set is not null && (factionGroup is not { } group || set.Faction is not { } faction || faction.ToFactionGroup() == group));
        return known with { possibleSetIds = [.. known.possibleSetIds, .. sets.Select(set => new Weighted<int> { Value = set!.Id, Weight = 1 })] };
    }

    /// Tells which chest this damage wins, and how much the next one needs.
    public string GetRewardLongTextForDamage(GuildBossData boss, int totalDamage)
    {
        List<string> lines = [];
        if (boss.GetRewardForDamage(totalDamage) is { } won && chests.ConvertToChanceReward(won) is { } chest)
            lines.Add(GameConsts.GuildBoss.CompletionScreen.EligibleRewardText(chest));
        if (boss.GetNextRewardForDamage(totalDamage) is { } next && chests.ConvertToChanceReward(next.reward) is { } better)
            lines.Add(GameConsts.GuildBoss.CompletionScreen.NeedMoreDamageText(better, next.requiredDamage - totalDamage));
        return string.Join('\n', lines);
    }
}
