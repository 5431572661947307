/*
 * Tutorial steps that prepare the player's state so that later steps can rely on it. The steps for
 * energy, gold, souls and the free rank-up act in Initialize, before the data to display is
 * returned, and then pass on to the base method. Those for summon currency and cutscenes act in
 * Execute instead. None of them waits for the player, and the top-ups only raise a value to the
 * wanted minimum, so running them again adds nothing while the minimum is still held.
 */
using Game.Altars;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Summons;
using Infrastructure.Logging;

namespace Game.Tutorials.Steps;

/// Gives the player the summon currency that the tutorial needs. Never reduces it.
public sealed class TutorialStepEnsureHasBrew : TutorialStep
{
    public SummonCurrency summonCurrency { get; init; }
    public int amount { get; init; }

    public override Task Execute(TutorialStepContext context)
    {
        if (context.Get<ILocalPlayerProvider>().LocalPlayer is not { } player) return Task.CompletedTask;
        var id = summonCurrency.ToItemId();
        // With an amount of 5 and 3 in the inventory, 2 are added. With 7 in the inventory the
        // result is -2, and nothing happens.
        var missing = amount - player.itemAmount(PurchaseableItemTypes.Collectible, id);
        if (missing > 0) player.AddItemToInventory(PurchaseableItemTypes.Collectible, id, missing, isSilent: true);
        return Task.CompletedTask;
    }
}

public sealed class TutorialStepEnsureHasEnergy : TutorialStep
{
    public IPlayerEnergyManager.EnergyType energyType { get; init; }
    public int energyAmount { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        var energy = context.Get<IEnergyManagerProvider>().GetEnergyManager(energyType);
        if (energy.EnergyRemaining < energyAmount) energy.AddEnergy(energyAmount - energy.EnergyRemaining);
        return base.Initialize(context);
    }
}

public sealed class TutorialStepEnsureHasGold : TutorialStep
{
    public int goldAmount { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        // The cast can't overflow while gold isn't negative, because the difference is then at
        // most goldAmount.
        if (context.Get<ILocalPlayerProvider>().LocalPlayer is not { } player) VududuzLogger.LogReportedError("Missing local player");
        else if (player.gold < goldAmount) player.AddGold((int)(goldAmount - player.gold));
        return base.Initialize(context);
    }
}

public sealed class TutorialStepEnsureHasHeroSoul : TutorialStep
{
    public int rank { get; init; } = 1;
    public int amount { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        if (context.Get<ILocalPlayerProvider>().LocalPlayer is not { } player) VududuzLogger.LogReportedError("Missing local player");
        else
        {
            var souls = player.GetInventoryReference(ConsumableItemSystem.HeroSoulItemIdForRank(rank), PurchaseableItemTypes.HeroSoul);
            // Raises the count through the inventory entry itself. The larger value wins, so a
            // player with more souls keeps them.
            souls.itemAmount = Math.Max(souls.itemAmount, amount);
        }
        return base.Initialize(context);
    }
}

public sealed class TutorialStepGiveFreeNextRankup : TutorialStep
{
    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        context.Get<FreeRankUpProvider>().SetShouldGiveFreeRankup();
        return base.Initialize(context);
    }
}

/// Lets the cutscenes of all episodes be shown again.
public sealed class TutorialStepReenableCutscenes : TutorialStep
{
    public override Task Execute(TutorialStepContext context)
    {
        // Without a local player, the assignment is skipped.
        context.Get<ILocalPlayerProvider>().LocalPlayer?.data.lastShownCutsceneEpisodeIndex = 0;
        return Task.CompletedTask;
    }
}
