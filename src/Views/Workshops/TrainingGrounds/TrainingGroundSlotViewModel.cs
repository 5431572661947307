using Game.Characters;
using Game.Players;
using Game.Screens.Dialogs;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Workshops.TrainingGrounds;

/// A place on the training grounds: the hero in it, his experience per hour, and the price of unlocking or upgrading the place.
public sealed class TrainingGroundSlotViewModel(int slotIndex, ITrainingGroundsManager training,
    TrainingGroundsSlotEconomy economy, ILocalPlayerProvider players, IColorsLibrary colors)
{
    public int SlotIndex => slotIndex;
    public int SlotLevel => training.GetSlotData(slotIndex).slotLevel;
    public int MaxSlotLevel => economy.GetMaxLevel();
    public int XpPerHour => training.GetXpHourForSlot(slotIndex);

    /// The price in diamonds of unlocking this place in the training grounds or, if it is unlocked, of its next level.
    public int UpgradeOrUnlockCost => economy.GetUpgradeCost(SlotLevel + 1);
    public ICharacter? GetTrainingCharacter()
        => SlotLevel > 0 && training.GetSlotData(slotIndex).characterSerialId is > 0 and var id ? players.LocalPlayer?.GetCharacterBySerialId(id) : null;

    public SlotStatus SlotStatus => SlotLevel == 0 ? SlotStatus.Locked : GetTrainingCharacter() switch
    {
        null => SlotStatus.Empty,
        { HasMoreLevels: false } => SlotStatus.LevelCap,
        { ExperienceNeededForNextLevel: < 1 } => SlotStatus.ReadyForLevelUp,
        _ => SlotStatus.Training,
    };

    public SlotUpgradeStatus UpgradeStatus => SlotLevel >= MaxSlotLevel ? SlotUpgradeStatus.MaxLevel
        : SlotLevel > 0 ? SlotUpgradeStatus.CanUpgrade
        : slotIndex == 0 || training.GetSlotData(slotIndex - 1).slotLevel > 0 ? SlotUpgradeStatus.CanUnlock
        : SlotUpgradeStatus.Locked;

    public string LevelText => SlotLevel == MaxSlotLevel
        ? "TrainingGrounds.MaxLevel".Translate()
        : "TrainingGrounds.LevelOutOfMax".Translate(("level", SlotLevel), ("maxLevel", MaxSlotLevel));

    /// The text for a hero who can't level up any more, either at all or at his current rank.
    public string GetMaxOrLimitText()
        => (GetTrainingCharacter()?.Level >= GameConsts.Characters.PLAYER_MAX_LEVEL ? "TrainingGrounds.MaxLevel" : "TrainingGrounds.LevelLimit").Translate();

    public float Progress => GetTrainingCharacter() is { } hero ? Math.Clamp(hero.ExperienceTowardsNextLevel / (float)hero.ExperienceForNextLevel, 0, 1) : 0;

    public long TrainingSecondsRemaining() => GetTrainingCharacter() is { } hero ? training.GetSecondsToLevelUp(hero) : 0;

    /// Gives the hero the level that he has earned and continues his training.
    public void LevelUp() => training.RestartSlot(slotIndex);

    /// Asks the player whether to unlock or upgrade this slot of the training grounds at the current price.
    public void AskToUpgrade(Action onDone)
    {
        var (level, cost) = (SlotLevel + 1, UpgradeOrUnlockCost);
        var least = economy.GetXpHourPerRank(level, GameConsts.Characters.MIN_RANK);
        var most = economy.GetXpHourPerRank(level, GameConsts.Characters.MAX_RANK);
        var (title, text, action) = level > 1
            ? ("TrainingGrounds.UpgradeSlot", GameConsts.TrainingGrounds.SlotDialogs.GetUpgradeDescriptionText(least, most), "TrainingGrounds.Upgrade")
            : ("TrainingGrounds.UnlockSlot", GameConsts.TrainingGrounds.SlotDialogs.GetUnlockDescriptionText(least, most), "TrainingGrounds.Unlock");
        CharacterAlertDialog.LoadDialog(colors.ApplyColors(text), title.Translate(), okStringLeft: "", "Cancel", CharacterAlertDialog.DialogSentiment.Positive,
            okStringRight: cost.ToGameString(), okStringTop: action.Translate().InCapitals(), acceptButtonIconSprite: "diamond",
            acceptButtonRightColor: CanPay(cost) ? null : Kit.TextStyles.UnaffordableColor).onAccept += () =>
            {
                if (!CanPay(cost)) CharacterAlertDialog.LoadDiamondsNeededDialog(cost);
                else if (SlotLevel + 1 == level && training.UnlockOrUpgradeSlot(slotIndex)) onDone();
            };
    }

    bool CanPay(int diamonds) => players.LocalPlayer?.diamonds >= diamonds;
}

public enum SlotStatus { Locked, Empty, Training, ReadyForLevelUp, LevelCap }

public enum SlotUpgradeStatus { Locked, CanUnlock, CanUpgrade, MaxLevel }
