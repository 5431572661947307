/*
 * Turns a press on a summon button into a running summon or an explanation of what blocks it.
 * Summon asks ISummonHelper for a block reason and picks SummonOne, SummonMany, a dialog or,
 * through Ask, a request to get more. Both summon methods start PerformSummon first and give the
 * unfinished task to the animation, then await that same task for the outcome, where null stands
 * for failure. Repeating a single summon calls Summon again, so the checks are repeated too.
 * Several characters end in the completion screen, which is opened by a signal.
 */
using Engine;
using Game.Completion;
using Game.GetMore;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.StaticData;
using Game.Summons.Reveal;
using Game.Widgets.FloatingLabels;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Summons;

/// Handles the summoning of characters, beginning with the click on the button: offers what is missing, otherwise performs the summon, shows the animation
/// and offers another one.
public sealed class SummonFlow(
    ISummonHelper summons, IPlayerSummonManager summonManager, ISummonAnimationUIController summonAnimations,
    ICompletionUIController completion, ICompletionScreenPayloadCreator payloads, MapScreensManager router,
    ILocalPlayerProvider players, IQuickLabelPopper labels, IProjectContextSignalBus signals, FrameLoop loop)
{
    /// <summary>
    /// Seconds for which the animation stays open beneath the result screen before it is closed.
    /// </summary>
    const double ResultLead = 2;

    /// <summary>
    /// The task of the multi-summon started last. SummonMany compares its own task with it after
    /// the delay, to see whether a newer one has begun.
    /// </summary>
    Task<SummonOutcome?>? latestTen;

    /// Summons characters, or shows why that is impossible. Cancelling only ends the display; the player gets the result anyway.
    public void Summon(SummonInstanceData summon, bool isMultiSummon, ISceneElement button, CancellationToken token)
    {
        // The summon methods run detached in the frame loop, so this returns at once and the
        // button handler never waits for the result.
        switch (summons.FindBlockReason(summon, isMultiSummon))
        {
            case SummonBlockReason.None when isMultiSummon: loop.Begin(() => SummonMany(summon, button, token)).Forget(); break;
            case SummonBlockReason.None: loop.Begin(() => SummonOne(summon, button, token)).Forget(); break;
            case SummonBlockReason.IsOver: CharacterAlertDialog.LoadErrorDialog("Tavern.SummonIsOver".Translate()); break;
            case SummonBlockReason.ArmyIsFull: Ask(new ArmyCapRequestedSignal(maxedOutState: true), button, "GetMore.ArmyCapReached"); break;
            case SummonBlockReason.TooFewTokens: AskForTokens(summon, button); break;
            case SummonBlockReason.NoConnection: CharacterAlertDialog.ShowConnectionErrorDialog(); break;
        }
    }

    /// The price of summoning one or several characters, as shown on the button.
    public (string Icon, int Price, bool CanPay) PriceOf(SummonInstanceData summon, bool isMultiSummon)
    {
        // A summon without a configured cost is looked up as item 0.
        var (item, price) = (summon.Config.cost?.currency.ToItemId() ?? 0, summon.GetCost(isMultiSummon));
        return (IconOf(item), price, players.LocalPlayer!.itemAmount(PurchaseableItemTypes.Collectible, item) >= price);
    }

    /// <summary>
    /// An item without data or without an icon falls back to the horn.
    /// </summary>
    public static string IconOf(int itemId) => DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.Collectible, itemId)?.iconRef ?? "horn";

    /// The text of the button for summoning several characters, for example "Summon x10". The number includes free ones from an event.
    public static string MultiTitle(SummonInstanceData summon)
        => $"{"Summon.Summon".Translate()} x{summon.Config.amountOfMultiSummon}{(summon.MultiSummonSaleBonus > 0 ? $" + {summon.MultiSummonSaleBonus}" : "")}";

    async Task SummonOne(SummonInstanceData summon, ISceneElement button, CancellationToken token)
    {
        // Read before the summon is started, so that it describes the state in which the player
        // pressed the button.
        var hidesRatings = summon.HasPredefinedSummons();
        var pending = summons.PerformSummon(summon, isMultiSummon: false, token);
        // The price, tooltip and availability are passed as functions, so they are evaluated when
        // the animation asks for them and can reflect what this summon has used up.
        await summonAnimations.Reveal(new(pending)
        {
            Nest = NestOf(summon),
            HidesRatings = hidesRatings,
            Again = new(() => Summon(summon, isMultiSummon: false, button, token), () => PriceOf(summon, isMultiSummon: false),
                () => summons.TryCreateSummonAgainButtonTooltipText(summon), () => summonManager.IsOpen(summon)),
        });
        // Awaiting the task again doesn't summon again, it just yields the finished result. After
        // a cancellation the error is kept back, because the display has ended.
        if (await pending is null && !token.IsCancellationRequested) CharacterAlertDialog.ShowConnectionErrorDialog();
    }

    /// Summons several characters at once. The result opens above the animation, which is then closed.
    async Task SummonMany(SummonInstanceData summon, ISceneElement button, CancellationToken token)
    {
        // The result of the previous multi-summon may still be open and would cover the new
        // animation.
        completion.CloseScreenIfShowing();
        var pending = latestTen = summons.PerformSummon(summon, isMultiSummon: true, token);
        var wereSeen = await summonAnimations.RevealMany(new(pending) { Nest = NestOf(summon) });
        if (token.IsCancellationRequested) return;
        if (await pending is not { } outcome)
        {
            CharacterAlertDialog.ShowConnectionErrorDialog();
            return;
        }
        var (icon, price, _) = PriceOf(summon, isMultiSummon: true);
        // Price and icon are fixed when the payload is made, but whether the player can pay is
        // worked out anew at each call. Once the summon is no longer open, null is passed in place
        // of the repeat button.
        signals.Fire(new ShowCompletionScreenSignal(payloads.CreatePayloadForMultipleSummon(
            outcome.Groups, summon.Config.premiumRarities, outcome.NewHeroIds, isDragonSummon: summon.IsDragonSummon,
            summonManager.IsOpen(summon)
                ? new(MultiTitle(summon), $"{price}", icon, summons.TryCreateSummonAgainButtonTooltipText(summon),
                    () => PriceOf(summon, isMultiSummon: true).CanPay)
                : null)));
        // Without a completed reveal there is no animation to close, so the wait is skipped.
        if (!wereSeen) return;
        await loop.Delay(ResultLead, unscaled: true, token);
        // If the player starts another ten within the two seconds, latestTen holds the new task
        // and this older call leaves the screen open.
        if (latestTen == pending) summonAnimations.CloseCurrentAnimation();      // otherwise the next summon is already using the animation
    }

    void AskForTokens(SummonInstanceData summon, ISceneElement button)
    {
        // Relies on a cost being configured, which holds when the block reason is a lack of
        // tokens.
        var currency = summon.Config.cost!.currency;
        Ask(new GenericGetMoreRequestedSignal(currency.IsDragonSummonCurrency() ? GetMoreType.DragonEggs : GetMoreType.SummonTokens,
            isInsufficientFunds: true, currency),
            button, currency.IsDragonSummonCurrency() ? "Tavern.NotEnoughEggs" : "Tavern.NotEnoughBrews");
    }

    /// <summary>
    /// The request goes to the router first; the label beside the button appears only if the router
    /// can't open anything for it.
    /// </summary>
    void Ask<TSignal>(TSignal more, ISceneElement button, string fallback)
    {
        if (!router.TryOpen(more)) labels.PopQuickLabel(button, fallback.Translate(), playSound: true);
    }

    /// <summary>
    /// Null for summons of heroes, so that the animation gets no nest.
    /// </summary>
    static DragonSummonBackgroundType? NestOf(SummonInstanceData summon) => summon.IsDragonSummon ? summon.Config.dragonBackgroundType : null;
}
