/*
 * Does the kingdom's part of a visit: Build, Staff and Train run in one go, then each workshop is
 * emptied and restarted. Build must come before the workshops, because it sets Lord.IsSavingGold,
 * which keeps them from starting jobs. Staff comes before Train and takes heroes from the same
 * reserve, and Train only picks heroes who have no building.
 */
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Structures;
using Game.Missions;
using Game.Missions.Kinds;
using Game.Workshops;
using Game.Workshops.TrainingGrounds;

namespace Tests.Years;

/// Upgrades buildings, assigns heroes to them and keeps the workshops busy.
sealed class KingdomHabit : Habit
{
    const int PatientDays = 14;

    /// <summary>
    /// Habits run in ascending order, so those with a higher number see the IsSavingGold that was
    /// decided in this visit.
    /// </summary>
    public override int Order => 20;

    public override void Visit(Lord lord)
    {
        lord.Manor.Do(() =>
        {
            Build(lord);
            Staff(lord);
            Train(lord);
        });
        foreach (var workshop in lord.Get<WorkshopRegistry>().All)
        {
            if (workshop.ReadyLevel is { } ready) lord.Manor.Run(() => workshop.Collect(ready));
            lord.Manor.Do(() =>
            {
                // Tries the highest level first and goes down until a job has started: with 3
                // unlocked, 3, 2, 1. While saving gold it begins at 0 and tries nothing.
                for (var level = lord.IsSavingGold ? 0 : workshop.MaxLevelUnlocked; level > 0 && workshop.JobLevel == null; level--) workshop.Start(level);
            });
        }
    }

    /// Upgrades the castle first, then buildings required for it or by an event, then those with the lowest level. After some time without a new castle level,
    /// the player saves gold for it.
    static void Build(Lord lord)
    {
        var (empire, speedups) = (lord.Get<IEmpireManager>(), lord.Get<ConstructionSpeedupItemService>());
        // Each pass starts at most one construction, then reads builders, levels and requirements
        // again, since they may have changed. A pass without any change ends the loop.
        for (var changed = true; changed;)
        {
            changed = false;
            // Speedups are used only if the planned items cover all of the remaining time. With
            // 3,600 seconds left and items for 3,000, they are kept.
            foreach (var site in empire.Structures.Where(structure => structure.IsUnderConstruction).ToList())
                if (speedups.HasAnyConstructionSpeedupItems && speedups.PlanQuickUse(site).Sum(items => items.Seconds) >= site.SecondsUntilNextLevel)
                    changed |= speedups.QuickUse(site);
            // False during the first 14 simulated days, as that many evenings must be recorded,
            // and also when the castle lacks nothing or is being built.
            lord.IsSavingGold = lord.HasHadCastleFor(PatientDays) && LacksOnlyGold(empire.CastleManager);
            // Goes to the loop's condition, so there is another pass only if a speedup has just
            // been used.
            if (lord.IsSavingGold || lord.Get<IEmpireBuildersManager>().AvailableBuildersCount == 0) continue;
            var wished = lord.Wishes.Select(lord.Get<IPlayerSideQuestManager>().GetMissionBySideQuest).OfType<QueryMissionUpgradeStructureToLevel>()
                .Select(mission => mission.StructureInstance).ToList();
            var asked = empire.CastleManager.Requirements.Select(row => row.structureManager).Concat(empire.Structures.Where(structure => wished.Contains(structure.Instance))).ToList();
            // An asked building at level 9 comes before another at level 2, since level only
            // decides within the same group. If one can't be started, the next is tried.
            foreach (var structure in empire.Structures.Where(structure => structure is { IsInLockedZone: false, IsAtMaxLevel: false, IsUnderConstruction: false, IsMeetingRequirementsForNextLevel: true })
                .OrderBy(structure => structure == empire.CastleManager ? 0 : asked.Contains(structure) ? 1 : 2).ThenBy(structure => structure.Level).ToList())
                if (structure.PayForAndStartNewConstruction() == ConstructionOutcome.Done)
                {
                    changed = true;
                    break;
                }
        }
    }

    /// For the building itself, or for one that it requires.
    static bool LacksOnlyGold(IStructureManager building) => !building.IsUnderConstruction && building.Requirements.Where(row => !row.areRequirementsMet).ToList() is [_, ..] missing
        && missing.TrueForAll(row => row.requirementType == RequirementViewType.Gold || row.structureManager is { } asked && LacksOnlyGold(asked));

    /// Assigns heroes who don't fight to towers and mines.
    static void Staff(Lord lord)
    {
        var spare = lord.Strongest.Skip(5).ToList();
        foreach (var house in lord.Get<IEmpireManager>().Structures.OfType<IAssignableStructureManager>().Where(house => house.Level > 0))
        {
            var battle = lord.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("prdc", PlayerPartyKeyProvider.GetPartyKeyForStructure(house.StructureId),
                house.IsDragonSlotUnlocked, house.AllowedSlots, house.AssignmentRulesPack, allowEmptyAssignments: true);
            // Current staff come first and keep their places as far as the rules allow. Heroes of
            // other buildings aren't offered, so houses don't take them from each other.
            lord.ChooseParty(battle, house.AssignedTeam.Intersect(spare).Concat(spare.Where(hero => string.IsNullOrEmpty(hero.AssignedStructureId))).ToList());
        }
    }

    static void Train(Lord lord)
    {
        if (!lord.IsOpen(UnlockItemType.TrainingGrounds)) return;
        var (grounds, needed) = (lord.Get<ITrainingGroundsManager>(), lord.Locals.Union(lord.Strongest.Take(5)).ToList());        // these heroes are needed elsewhere
        foreach (var (index, slot) in lord.Data.TrainingGroundsData.slots.Index())
        {
            if (slot.slotLevel == 0) continue;
            grounds.RestartSlot(index);
            // A pupil stays while he can still gain levels and isn't needed elsewhere. Otherwise a
            // replacement is sought, and without one the slot is left as it is.
            if (lord.Player.AllCharacters.FirstOrDefault(hero => hero.SerialId == slot.characterSerialId) is { HasMoreLevels: true } pupil && !needed.Contains(pupil)) continue;
            if (lord.Strongest.Except(needed).FirstOrDefault(hero => hero.HasMoreLevels && string.IsNullOrEmpty(hero.AssignedStructureId) && !grounds.IsCharacterTraining(hero)) is { } next)
                grounds.SetCharacterForSlot(index, next.SerialId);
        }
    }
}
