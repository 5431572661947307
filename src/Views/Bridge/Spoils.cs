/*
 * Turns a finished battle into an `Outcome` and pays it out on the way. `OfVictory` counts the
 * stars, collects the prizes, teaches the heroes, may add a recruit and records the completion;
 * `OfDefeat` pays a reduced share of gold and experience and records no completion. Both go
 * through `Teach` for experience and `Give` for rewards, which change the player at once, so call
 * one of them once per battle.
 */
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Game.Wording;

namespace Game.Bridge;

/// Gives the player what a battle has earned, and writes down a victory.
public sealed class Spoils(
    ILocalPlayerProvider players, ISagaProgressManager progress, Company company, IRewardDataContainer bundles, IRewardsMutator mutator,
    IUnlockConditionsManager unlocks, IGameStaticDataContainer content)
{
    const float DefeatShare = .5f;

    IPlayer Player => players.LocalPlayer!;

    public Outcome OfVictory(Milestone milestone, BattleInfo battle)
    {
        var (stage, difficulty) = (milestone.Stage, milestone.Difficulty);
        var (prizes, before) = (stage.PerDifficultyRewardsConfiguration[difficulty], progress.GetOrCreateStageProgress(stage.StageID, difficulty));
        var stars = CountStars(battle, stage.BlitzDefinitions[difficulty]);

        List<PlayerReward> rewards = [new(RewardType.gold, prizes.GoldReward)];
        foreach (var (label, draws) in prizes.RewardBundles) rewards.AddRange(bundles.GenerateRewards(draws, label));
        // First-time prizes depend on the progress before this victory. A stage without an entry
        // in the table adds nothing.
        if (!before.DidComplete) rewards.AddRange([.. prizes.FirstTimeOnlyRewards, .. content.Table<FtueRewardsDataObject>().GetFtueStageRewardsData(stage.StageID, difficulty)?.rewards ?? []]);
        // Only for a blitz that beats the stored stars, so repeating one that is already recorded
        // doesn't pay these again.
        if (stars == StageStars.BlitzStars && before.stageStars < stars) rewards.AddRange(stage.BlitzDefinitions[difficulty].Rewards);

        var heroes = Teach(battle, prizes.XpReward);
        var recruit = !before.DidComplete && stage.HasRecruit && difficulty == SagaDifficulty.Normal ? company.Recruit(stage.RecruitCharacterId) : null;
        // Stays below the checks of `before`, which need the progress as it was ahead of this
        // victory.
        progress.HandleStageCompletion(
            milestone.Place.episodeType, stage.StageID, difficulty, stars, recruit == null ? null : [recruit.BaseId], StarsOf(difficulty), battle.completionStats);
        return new(stars, heroes, Give(rewards, stage), recruit ?? company.AttractDragon());
    }

    /// A part, by the enemies who fell.
    public Outcome OfDefeat(Milestone milestone, BattleInfo battle)
    {
        var prizes = milestone.Stage.PerDifficultyRewardsConfiguration[milestone.Difficulty];
        // The float comes first, so the division isn't done in whole numbers. With 3 of 4 enemies
        // fallen the share is .5 * 3 / 4 = .375, and a prize of 100 gold becomes 37.5, rounded up
        // to 38.
        var share = DefeatShare * battle.enemyPlayerLosses.Count / battle.enemyPlayerStartingArmy.Count;
        var gold = (int)MathF.Ceiling(share * prizes.GoldReward);
        return new(StageStars.None, Teach(battle, (int)MathF.Ceiling(share * prizes.XpReward)), Give(gold > 0 ? [new(RewardType.gold, gold)] : [], milestone.Stage));
    }

    /// <summary>
    /// The player's own losses decide. Without any, the blitz also needs its unlock and a turn
    /// count within the limit, which itself still counts.
    /// </summary>
    StageStars CountStars(BattleInfo battle, BlitzGoalConfig blitz) => battle.localPlayerLosses.Count switch
    {
        0 when unlocks.IsUnlocked(UnlockItemType.BlitzCompletion) && battle.completionStats.turnsTaken <= blitz.MaxTurns => StageStars.BlitzStars,
        0 => StageStars.ThreeStars,
        1 => StageStars.TwoStars,
        _ => StageStars.OneStar,
    };

    IReadOnlyList<Growth> Teach(BattleInfo battle, int experience)
    {
        var (party, economy) = (battle.localPlayerStartingArmy, content.GameEconomyDataObject);
        Player.GainExperience((int)MathF.Ceiling(economy.playerLevelCampaignMultiplier * experience), ExperienceHolder.ExperienceSource.PlayerGainedXp, showLevelUpScreen: false);
        // The player's gain above is based on the whole prize, while the heroes split it in whole
        // numbers: 100 among three is 33 each. The penalty for the fallen comes after the split,
        // so the others get no more. An empty party gives an empty dictionary without dividing.
        return company.Teach(party.ToDictionary(hero => hero.SerialId, hero =>
            (int)MathF.Ceiling(experience / party.Count * (battle.localPlayerLosses.Contains(hero) ? economy.deadHeroXpPenaltyModifier : 1))));
    }

    List<PlayerReward> Give(IEnumerable<PlayerReward> rewards, CampaignStageData stage)
    {
        // Rewards can come straight from the stage's configuration, so copies are handed to the
        // mutator. The merged list is both collected and returned, which keeps the outcome in line
        // with what the player got.
        var given = GoldSystem.GetMergedRewards(mutator.MutateRewards(rewards.Select(reward => reward.GetCopy()), allowArtifactsToExceedLimit: false));
        Player.CollectRewards(given, new(GameConsts.Summon.Analytics.GAME_SOURCE_CAMPAIGN_STAGE, details: stage.StageID));
        return given;
    }

    StarsCollectionData StarsOf(SagaDifficulty difficulty)
    {
        var all = Player.data.starsCollectionDataList;
        // The new entry goes into the player's own list, so the search below finds one.
        if (!all.Exists(stars => stars.difficulty == difficulty)) all.Add(new() { difficulty = difficulty });
        return all.Find(stars => stars.difficulty == difficulty)!;
    }
}
