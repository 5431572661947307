/*
 * Collects every mistake in the pass configuration as readable text. Mistakes first compares the
 * configured passes with AllTypes, then sends each pass through three nested checks: the pass
 * itself, each of its cycle definitions, and each mission within those. The checks yield messages
 * without stopping at the first, so one run can report several. Most messages state the rule that
 * was broken, and Mistakes puts the file and the pass in front.
 */
using Game.Missions;
using Game.Missions.Templates;
using Game.Players.Levels;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Content;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.Passes;

/// Checks the configuration of the Battle Pass, the Dragon Pass and the Forge Pass.
sealed class PassValidator(PassConfigurationsHolder passes) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
    [
        .. PassTypeExtensions.AllTypes.Except(passes.PassConfigurations.Select(pass => pass.PassType))
            .Select(pass => $"passes/passes.json: there is no {pass}"),
        .. passes.PassConfigurations.SelectMany(pass => Check(pass).Concat(pass.CycleDefinitions.SelectMany(cycle => Check(pass.PassType, cycle)))
            .Select(mistake => $"passes/passes.json: {pass.PassType}: {mistake}")),
    ];

    static IEnumerable<string> Check(PassPrimaryConfigObject pass)
    {
        // The number is tested first, so CycleOf is asked only about an anchor of 1 or more. An
        // end equal to the current time still passes.
        if (pass.AnchorCycleNumber < 1 || pass.CycleOf(pass.AnchorCycleNumber).End > GameClock.Current.Now)
            yield return "the anchor's number is at least 1, and its end lies in the past";
        if (pass.LengthInDays < 1) yield return "a cycle lasts at least a day";
        // The pattern also fails on an empty list, so a pass without definitions is reported here
        // too.
        if (pass.CycleDefinitions is not [{ ActiveFromCycleNumber: <= 1 }, ..]) yield return "nothing holds for the first cycle";
        // Zipping the list with itself shifted by one compares neighbours, and equal numbers count
        // as wrong: starts of 1, 5, 5 fail at the second pair. A single definition forms no pair
        // and passes.
        if (pass.CycleDefinitions.Zip(pass.CycleDefinitions.Skip(1)).Any(pair => pair.First.ActiveFromCycleNumber >= pair.Second.ActiveFromCycleNumber))
            yield return "the definitions stand in the order of their first cycles";
        // PassSaveData stores this id with a cycle's progress, so with a shared id a save couldn't
        // tell which definition it means.
        if (pass.CycleDefinitions.DistinctBy(cycle => cycle.Id).Count() < pass.CycleDefinitions.Count) yield return "each definition has an id of its own";
    }

    static IEnumerable<string> Check(PassType pass, BattlePassCycleDefinition cycle)
    {
        // The repeating final level is kept apart from the list, so it is appended below to
        // undergo the same checks as the others.
        var (levels, final) = (cycle.ProgressionConfig.LevelDefinitions, cycle.ProgressionConfig.RepeatingFinalLevel);
        foreach (var level in levels.Append(final))
        {
            if (level.PointsForNextLevel < 1) yield return $"nobody gets beyond level {level.Level}";
            // Complains when just one side is true: level 0 with a free reward, or level 3 without
            // one. Level 0 without a reward and level 3 with one both pass.
            if (level.Level == 0 != level.TryGetReward(FreeTier) is null)
                yield return $"level {level.Level}: the first level brings nothing, every other something for all";
            if (!cycle.SupportsEliteTier && level.TryGetReward(EliteTier) != null) yield return $"level {level.Level}: there is no elite track";
            // Looks at the two paid tracks only; a missing reward doesn't match the pattern and
            // passes.
            if (new[] { level.PremiumTierReward, level.EliteTierReward }.Any(reward => reward is { rewardType: RewardType.diamond or RewardType.StickerJoker }))
                yield return $"level {level.Level} makes diamonds out of diamonds";
            // A bonus on the free or premium track is reported whatever its details. On the elite
            // track it must name this pass, because PassRewardGranter hands it to the manager of
            // the pass named in the reward, and it may not stand on a final tier.
            if (new[] { FreeTier, PremiumTier }.Any(track => level.TryGetReward(track)?.rewardType == RewardType.GlobalBonus)
                || level.EliteTierReward is { rewardType: RewardType.GlobalBonus } bonus
                    && (bonus.PassType != pass || pass == PassType.ForgePass || level.IsFinalTier))
                yield return $"level {level.Level}: a bonus is an elite prize of the pass itself, and the forge pass has none";
        }

        if (cycle.PremiumPassOfferTemplate is null) yield return "nobody sells its premium track";
        // Compares the flag with the presence of both offers: an elite track lacking one of them
        // is reported, and so is a pair of offers without an elite track.
        if (cycle.SupportsEliteTier != (cycle is { ElitePassOfferTemplate: not null, ElitePassUpgradeOfferTemplate: not null }))
            yield return "an elite track has two offers";
        foreach (var offer in new[] { cycle.PremiumPassOfferTemplate, cycle.ElitePassOfferTemplate, cycle.ElitePassUpgradeOfferTemplate })
            if (offer != null && !GameConsts.Pass.PremiumPass.BUNDLE_IDS.Contains(offer.id ?? "")) yield return $"no pass is sold as {offer.id}";

        // Each list is examined by itself, so the same mission type may occur in both the daily
        // and the weekly one.
        foreach (var slots in new[] { cycle.DailyMissionSlots, cycle.WeeklyMissionSlots, cycle.CycleMissionsSlots })
        {
            if (slots.Any(slot => slot.missions.Missions.Count == 0)) yield return "a slot without quests keeps the whole list away";
            // Takes the missions at the same position of all slots and looks for a type that
            // occurs twice among them. With slots of 3 and 2 missions the turns are 0, 1 and 2,
            // and the last looks only at the longer slot. DefaultIfEmpty makes the maximum 0 when
            // there are no slots, where Max would otherwise throw.
            for (var turn = 0; turn < slots.Select(slot => slot.missions.Missions.Count).DefaultIfEmpty().Max(); turn++)
                if (slots.Where(slot => slot.missions.Missions.Count > turn)
                    .GroupBy(slot => slot.missions.Missions[turn].missionType).FirstOrDefault(group => group.Count() > 1) is { } group)
                    yield return $"{group.Key} would stand in a list twice";
            foreach (var mission in slots.SelectMany(slot => slot.missions.Missions))
                foreach (var mistake in Check(pass, mission)) yield return $"{mission.missionType} {mistake}";
        }
    }

    static IEnumerable<string> Check(PassType pass, MissionDto mission)
    {
        // Every goal needs points for this very pass, not just one of them. Comparing with true
        // makes a goal whose rewards are null count as one without points.
        if (mission.goals.Count == 0
            || mission.goals.Any(goal => goal.rewards?.Exists(reward => reward.rewardType == RewardType.PassPoints && reward.PassType == pass) != true))
            yield return "brings no points for this pass";
        // Missions without a place are skipped. If the pass unlocks at level 10, a place that
        // opens at 10 is fine, but one at 12 is reported.
        if (mission.missionType.Place() is { } feature && PlayerLevelTable.LevelOf(feature) > PlayerLevelTable.LevelOf(pass.ToUnlockItemType()))
            yield return $"can't be done yet when the pass opens: {feature} comes later";
    }
}
