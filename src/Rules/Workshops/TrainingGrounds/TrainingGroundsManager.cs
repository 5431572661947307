/*
 * Manages which heroes train in which slots, gives them their experience, and sells slots and
 * upgrades. The state is kept in the player's TrainingGroundsData: a slot stores its hero, level
 * and start time, and the experience is calculated from these on demand, not added up by a timer.
 * Stopping pays out the experience and clears the slot; restarting is assigning the same hero
 * again. Changes end in Announce, which schedules the next update and informs listeners, while
 * Remind registers the device notification. Initialize must have run before the first slot can be
 * used by a new player.
 */
using Game.Analytics;
using Game.Characters;
using Game.LiveEvents;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Rewards.ExperienceHolder;

namespace Game.Workshops.TrainingGrounds;

public sealed class TrainingGroundsManager(
    ILocalPlayerProvider players, ITimeProvider clock, TrainingGroundsSlotEconomy economy, TrainingExperienceCalculator experienceCalculator,
    ISaveGameService saves, IPlayerSideQuestManager missions, ILiveEventsActionsNotifier liveEvents, IAnalyticsManager analytics,
    IDeviceNotificationsHelper reminders, IEventScheduler scheduler, IProjectContextSignalBus signals)
    : ITrainingGroundsManager, IInitializable, IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();

    public event Action? OnTrainingStateChanged;

    public bool IsAnyCharacterReadyForLevelUp => HasSlot(static (_, hero) => hero is { HasMoreLevels: true, ExperienceNeededForNextLevel: < 1 });
    /// <summary>
    /// An empty slot has a null hero, which the negated pattern also matches, as it does a hero at
    /// his last level.
    /// </summary>
    public bool HasUnproductiveSlot => HasSlot(static (slot, hero) => slot.slotLevel > 0 && hero is not { HasMoreLevels: true });

    /// <summary>
    /// Empty as long as there is no local player, so searches find nothing then, whereas
    /// GetSlotData throws.
    /// </summary>
    TrainingGroundsSlotData[] Slots => players.LocalPlayer?.data.TrainingGroundsData.slots ?? [];

    /// Unlocks the first slot of the training grounds, which every player has, and schedules updates and notifications.
    public void Initialize() => players.RunWhenLocalPlayerReady(player =>
    {
        var first = player.data.TrainingGroundsData.slots[0];
        // Raises 0 to 1 but keeps a higher level, such as 3, that the player has paid for.
        first.slotLevel = Math.Max(1, first.slotLevel);
        AwaitNextLevel();
        RemindOfAll();                                            // the save may come from another device, which scheduled the notifications there
        // Notification texts are translated when they are registered, so they must be registered
        // again in the new language.
        subscriptionSet.To<LanguageChangedSignal>(signals, _ => RemindOfAll());
    });

    public void Dispose()
    {
        subscriptionSet.Dispose();
        // Drops the scheduled update, which would otherwise still call Announce on this object.
        scheduler.Reset();
    }

    public void SetCharacterForSlot(int slotIndex, int characterSerialId)
    {
        using var transaction = saves.BeginTransaction();
        var slot = GetSlotData(slotIndex);
        // Read before training is stopped, as that clears the slot if the hero is already in it.
        // The comparison below then recognizes a restart and doesn't report it as an assignment.
        var previous = slot.characterSerialId;
        StopCharacterTraining(characterSerialId);
        if (slot.slotLevel == 0)
        {
            VududuzLogger.LogReportedError($"Attempting to assign character to locked slot {slotIndex} in training grounds.");
            return;
        }
        // Pays out the hero who is replaced. If the new hero was in this slot, it is already
        // empty, and the call with 0 does nothing.
        StopCharacterTraining(slot.characterSerialId);
        if (characterSerialId <= 0) return;
        if (Owned(characterSerialId) is not { } hero)
        {
            VududuzLogger.LogReportedError($"Unable to find character with serial id {characterSerialId} during assignment. This should not be possible");
            return;
        }

        (slot.characterSerialId, slot.startTime) = (characterSerialId, clock.Now.toRoundedTimestamp());
        if (characterSerialId != previous) analytics.ReportTrainingGroundsAssign(slotIndex, slot.slotLevel, hero);
        players.LocalPlayer!.data.MultiBattleCharactersQueueSerialIds.Remove(characterSerialId);
        Remind(hero);
        Announce();
    }

    /// <summary>
    /// Does nothing if the character isn't training. The slot is cleared even if the hero can't be
    /// found, so it doesn't stay occupied.
    /// </summary>
    public void StopCharacterTraining(int characterSerialId)
    {
        if (SlotIndexOf(characterSerialId) is not (>= 0 and var slotIndex)) return;
        using var transaction = saves.BeginTransaction();
        var slot = GetSlotData(slotIndex);
        // Must come before the slot is cleared, since the calculator finds the slot by the hero's
        // id and needs its start time.
        if (HeroIn(slot) is { } hero) GiveTrainingExperience(hero, slotIndex, slot.slotLevel);
        else VududuzLogger.LogReportedError($"Unable to find character with serial id {characterSerialId} during training grounds stop training.");
        reminders.ClearNotification(WorkshopReminderSettings.SettingsKey, $"{characterSerialId}");
        (slot.characterSerialId, slot.startTime) = (0, 0);
        Announce();
    }

    public void RestartSlot(int slotIndex)
    {
        // An index out of range, such as the -1 that SlotIndexOf returns, gives null here and is
        // ignored, as are locked and empty slots.
        if (Slots.ElementAtOrDefault(slotIndex) is { slotLevel: > 0, characterSerialId: > 0 and var trainee }) SetCharacterForSlot(slotIndex, trainee);
    }

    public void RestartCharacterTraining(int characterSerialId) => RestartSlot(SlotIndexOf(characterSerialId));

    public int GetGainedXpForCharacter(ICharacter character) => experienceCalculator.CatchUp(character);
    public bool IsCharacterTraining(ICharacter character) => SlotIndexOf(character.SerialId) >= 0;

    public long GetSecondsToLevelUp(ICharacter character) =>
        SlotIndexOf(character.SerialId) is >= 0 and var slotIndex ? experienceCalculator.SecondsToLevelUp(character, GetSlotData(slotIndex)) : -1;

    public TrainingGroundsSlotData GetSlotData(int slotIndex) => Slots[slotIndex];

    /// <summary>
    /// Also 0 when the hero is ready to level up or has no more levels, since he gains nothing
    /// then.
    /// </summary>
    public int GetXpHourForSlot(int slotIndex)
    {
        var slot = GetSlotData(slotIndex);
        return slot.slotLevel > 0 && HeroIn(slot) is { HasMoreLevels: true, ExperienceNeededForNextLevel: >= 1 } hero
            ? economy.GetXpHourPerRank(slot.slotLevel, hero.Rank) : 0;
    }

    public bool UnlockOrUpgradeSlot(int slotIndex)
    {
        var slot = GetSlotData(slotIndex);
        // A slot can only be unlocked after the one before it: index 2 needs index 1 at level 1 or
        // higher. The first has no predecessor.
        if (slot.slotLevel >= economy.GetMaxLevel() || slotIndex > 0 && GetSlotData(slotIndex - 1).slotLevel == 0) return false;
        using (saves.BeginTransaction())
        {
            var isUpgrade = slot.slotLevel > 0;
            // The price belongs to the level to be reached: unlocking asks for the cost of level
            // 1, the next upgrade for that of level 2. Nothing has been changed yet if the payment
            // fails.
            if (!players.LocalPlayer!.SpendDiamonds(economy.GetUpgradeCost(slot.slotLevel + 1),
                isUpgrade ? GameConsts.TrainingGrounds.Analytics.DIAMOND_SINK_UPGRADE_SLOT : GameConsts.TrainingGrounds.Analytics.DIAMOND_SINK_UNLOCK_SLOT))
                return false;

            // Gives the experience gained so far, which must be calculated with the previous rate.
            RestartSlot(slotIndex);
            slot.slotLevel++;
            // RestartSlot has registered the notification with the old rate, so its time must be
            // calculated again after the level was raised.
            if (HeroIn(slot) is { } hero) Remind(hero);
            if (isUpgrade) analytics.ReportTrainingGroundsUnlockSlot(slotIndex, slot.slotLevel);
            else analytics.ReportTrainingGroundsUnlockSlot(slotIndex);
        }
        // Needed although RestartSlot may have announced a change already: the next update depends
        // on the new rate, and an empty slot wasn't announced.
        Announce();
        return true;
    }

    void Announce()
    {
        AwaitNextLevel();
        SafeInvoker.Run(() => OnTrainingStateChanged?.Invoke());        // an exception in a listener must not prevent the upgrade that was already paid
    }

    /// Schedules an update of badges and lists for the time at which a hero in the training grounds can level up, since they don't check regularly.
    void AwaitNextLevel()
    {
        // Only the earliest level-up is scheduled, and Announce then schedules the following one.
        // With waits of 0, 90 and 300 seconds, it runs in 90 seconds, as 90,000 is added to the
        // timestamp. Heroes with 0 are left out because they can level up already; scheduling them
        // would repeat the update without end.
        scheduler.Reset();
        var waits = Slots.Select(HeroIn).OfType<ICharacter>().Where(hero => hero.HasMoreLevels)
            .Select(GetSecondsToLevelUp).Where(seconds => seconds > 0).ToList();
        if (waits.Count > 0) scheduler.Schedule(new((clock.Now.toRoundedTimestamp() + 1000 * waits.Min()).localTimeFromTimestamp(), Announce));
    }

    void GiveTrainingExperience(ICharacter hero, int slotIndex, int slotLevel)
    {
        // Missions, events and analytics only hear of a level-up, which is what the result true is
        // taken for. The calculator gives one level at most, so the previous level is the current
        // one minus 1: a hero now shown at 13 is reported as going from 12 to 13.
        if (!hero.GainExperience(experienceCalculator.CatchUp(hero), ExperienceSource.TrainingGrounds)) return;
        missions.NotifyQueryMissions();
        liveEvents.NotifyRankUpOrLevelUpActions(isLevelUp: true, hero.DisplayLevel - 1, hero.DisplayLevel, hero.Rank, "TrainingGrounds");
        analytics.ReportTrainingGroundsLevelUp(slotIndex, slotLevel, hero);
    }

    void RemindOfAll()
    {
        foreach (var hero in Slots.Select(HeroIn).OfType<ICharacter>()) Remind(hero);
    }

    /// Schedules a notification for the time at which the hero can level up. None if he can't in his current rank.
    void Remind(ICharacter hero)
    {
        if (!hero.HasMoreLevels) return;
        // The hero must already be in his slot with his start time set, as the delay is calculated
        // from them. The serial id is the key with which StopCharacterTraining clears the
        // notification.
        reminders.RegisterNotification(
            GameConsts.NotificationValues.MESSAGE_TEXT_FOR_TRAINING_COMPLETE(hero.DisplayName), GetSecondsToLevelUp(hero),
            WorkshopReminderSettings.SettingsKey, $"{hero.SerialId}", "LocalNotifications.TrainingComplete.Title".Translate());
    }

    /// The index of the slot in which a character is training. -1 if he isn't.
    int SlotIndexOf(int characterSerialId)
    {
        // 0 marks an empty slot, so searching for it would return the first empty one as if
        // somebody trained there.
        if (characterSerialId <= 0) return -1;
        var slotIndex = 0;
        while (slotIndex < Slots.Length && Slots[slotIndex].characterSerialId != characterSerialId) slotIndex++;  // a loop, since LINQ would allocate memory
        if (slotIndex == Slots.Length) return -1;
        // A hero in a locked slot counts as not training, so that he gains nothing there, and is
        // logged.
        if (Slots[slotIndex].slotLevel > 0) return slotIndex;
        VududuzLogger.LogReportedError($"Character assigned in locked slot {slotIndex} in training grounds. (serialId: {characterSerialId})");
        return -1;
    }

    /// True if any slot passes the test. Called every second by the building in the kingdom, so it doesn't allocate.
    bool HasSlot(Func<TrainingGroundsSlotData, ICharacter?, bool> test)
    {
        foreach (var slot in Slots)
            if (test(slot, HeroIn(slot))) return true;
        return false;
    }

    /// <summary>
    /// Null for an empty slot, and also if the player has no character with the stored id, so
    /// callers must handle both.
    /// </summary>
    ICharacter? HeroIn(TrainingGroundsSlotData slot) => Owned(slot.characterSerialId);
    ICharacter? Owned(int serialId) => serialId > 0 ? players.LocalPlayer?.GetCharacterBySerialId(serialId) : null;
}
