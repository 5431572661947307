using Game.Campaign;
using Game.Completion.Results;
using Game.Dungeons;
using Game.Passes;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class EliteBonusTests
{
    [Theory]
    [InlineData(0, true, "An elite pass gives up to 30%*")]
    [InlineData(10, true, "Your elite pass gives 10%*")]
    [InlineData(0, false, "The bonus returns*")]
    public void A_result_tells_what_the_elite_track_adds(int percent, bool isRunning, string expected)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7), bindings: services =>
            services.BindMethod<IResultAddition>(game => game.Create<GlobalXpBonusIndicator>(new Passes(percent, isRunning), new AllOpen())));
        started.Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(started.Game);
        started.Game.Present(started.Game.Victory()).Tap("EliteBonus").See(expected);
    }

    sealed class Passes(int percent, bool isRunning) : IPassManagerProvider, IBattlePassManager
    {
        public bool SupportsEliteTier => true;
        public int ExtraXpMultiplierPercent => percent;
        public int MaxAvailableGlobalBoost => 30;
        public bool IsCurrentCycleAvailable => isRunning;
        public IBattlePassManager GetManager(PassType type) => this;
    }

    sealed class AllOpen : IUnlockConditionsManager
    {
        public bool IsUnlocked(UnlockItemType unlockItemType) => true;
        public string? UnlockStageId(UnlockItemType unlockItemType) => null;
        public int GetUnlockLevel(UnlockItemType unlockItemType) => 1;
        public string? LockedFeatureTooltipText(UnlockItemType unlockItemType, string? featureName, bool isMultiline, bool isShortFormat) => null;
        public string? LockedTooltipText(string? stageId, string? unlockingObjectName, bool isShortFormat, string? prefix) => null;
        public string? LockedKingdomStructureText(string? stageId) => null;
        public string KingdomStructureUnlockRequirementText(UnlockItemType unlockItemType) => "";
        public (bool IsLocked, string? LockedText) GetLockedDataForRovuvodeCategory(RovuvodeCategory category) => default;
        public IReadOnlyList<UnlockItemType> UnlockedFeatureTypes(string stageId, SagaDifficulty sagaDifficulty) => [];
        public IReadOnlyList<UnlockItemType> GetFeatureUnlockedPopupType(string stageId, SagaDifficulty sagaDifficulty) => [];
    }
}
