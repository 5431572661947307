using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.StaticData.Tables;
using Game.Wording;

namespace Game.GuildBosses;

/// Creates the chests of guild bosses, which contain artifact sets of their boss.
public sealed class GuildBossChestFactory(GuildBossesDataObject bosses, IArtifactDataProvider artifacts, IChanceRewardDataManager chests)
{
    /// Creates the chest that a reward names. Null if the reward isn't a chest, or the content has no chest with its id.
    public ChanceReward? Make(PlayerReward? reward, GuildBossType bossType, FactionGroup? factionGroup)
    {
        if (reward is not { IsChanceReward: true } || chests.GetChanceRewardBaseData(reward) is not { } chest) return null;
        var own = reward.GetCopy();
        own.overrideArtifactRewardMutationData = Create(chest.artifactRewardMutationData, bossType, factionGroup);
        return chests.ConvertToChanceReward(own);
    }

    /// Returns these settings for the artifacts in a guild boss's chest, with the boss's artifact sets added. If a faction group is given, sets of factions
    /// from other groups are left out.
    public ArtifactRewardMutationData Create(ArtifactRewardMutationData? original, GuildBossType bossType, FactionGroup? factionGroup)
    {
        var known = original ?? new();
        var sets = (bosses.bossesData[bossType]?.possibleArtifactSetIds ?? []).Select(artifacts.GetSetData)
            .Where(set => set is not null && (factionGroup is not { } group || set.Faction is not { } faction || faction.ToFactionGroup() == group));
        return known with { possibleSetIds = [.. known.possibleSetIds, .. sets.Select(set => new Weighted<int> { Value = set!.Id, Weight = 1 })] };
    }

    /// A text that tells which chest the player gets for this total damage to the guild boss, and how much damage the next chest needs.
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
