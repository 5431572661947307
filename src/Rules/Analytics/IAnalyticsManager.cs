using Game.Battles;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Tutorials;

namespace Game.Analytics;

/// What happens in the game, for those who study it. Nobody has to answer.
public interface IAnalyticsManager
{
    void ReportGoldsUsage(string sink, int goldUsed, long goldBalance) { }
    void ReportDiamondsUsage(string description, int diamondsUsed, long diamondsBalance) { }
    void ReportConsumableCurrencyUsage(string sink, int toSpend, PurchaseableItemTypes currencyIdType, int balance) { }

    void ReportEnergyUsed(IPlayerEnergyManager.EnergyType energyType, int amount, int currBalance, string source) { }
    void ReportEnergyGained(int amount, IPlayerEnergyManager.EnergyType energyType, string? source, int currBalance, string? sourceDetails) { }
    void UpdateCurrEnergyBalance(IPlayerEnergyManager.EnergyType energyType, int currBalance) { }
    void UpdateCurrEnergyCap(IPlayerEnergyManager.EnergyType energyType, int cap) { }

    void ReportScreenOpen(string screenName) { }
    void ReportRatingResult(int? rating) { }
    void ReportAskToFillSurveyResult(bool isAccepted) { }
    void ReportPushNotificationDialogResponse(bool isApproved) { }

    void ReportGoldEarned(int amount, string source, long currBalance, string? sourceDetails) { }
    void ReportRewardEarned(PlayerReward reward, string source, long? currBalance, string? sourceDetails) { }
    void ReportRewardBlocked(PlayerReward reward, string? source, int maxRewardAmount) { }

    void ReportPlayerLevelUp(int level) { }
    void ReportPlayerPrestigeLevelUp(int prestige, int level) { }
    void ReportXpBoostState(bool isActive) { }
    void UpdateSeasonProperties(string seasonName) { }
    void RefreshArmySizeProperty() { }
    void SetLanguageProperties() { }
    void UpdateMultiBattleCurrency(int amount) { }
    void ReportOfferOnScreen(string analyticsId, string? layoutType, string groupName, string? background) { }
    void ReportStageLoadingStart(BattleInfo battleInfo) { }
    void ReportTutorialStart(TutorialType tutorialType) { }
    void ReportTutorialStepComplete(TutorialType tutorialType, int stepNumber, bool isLastStep, bool didSkip) { }
    void ReportTutorialCompleted(TutorialType tutorialType, bool didSkip, bool isCheckpoint) { }
    void ReportGenericEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) { }
}
