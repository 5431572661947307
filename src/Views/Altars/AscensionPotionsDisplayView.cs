/*
 * Compares the potions in stock with those an ascension needs, and leads the player to ways of
 * getting more. Show pairs the altar's potions with the places by position and keeps the list in
 * shown. The click handlers are attached once, in OnCreate, and look up shown by index when a
 * click comes, so they act on the potions of the latest Show.
 */
using Engine;
using Engine.Building;
using Game.GetMore;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Altars;

/// The two potions that a character needs for the next ascension, which gives better stars. Each has buttons to get more and to mix it from smaller ones.
public sealed class AscensionPotionsDisplayView : Component
{
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    /// <summary>
    /// Its order must match places, because index i in one belongs to index i in the other.
    /// </summary>
    IReadOnlyList<PotionRequirement> shown = [];

    public sealed record Place(NeededItemView Potion, ActionButton MixButton, PanelNotificationController MixBadge);

    public required Place[] places { get; init; }

    public static AscensionPotionsDisplayView Build(ISceneElement field)
    {
        var container = field.Child("Potions").Center(600, 340).Shrinks(margin: 8);
        return field.Hidden().Object.Add(new AscensionPotionsDisplayView { places = [At(-140), At(140)] });

        Place At(float x)
        {
            var mix = container.ActionButton("HeroCard.PotionsMixer.Mix", Palette.Blue, textSize: 28).Bottom(220, 70, x);
            return new(NeededItemView.Build(container).Top(x: x, y: 28), mix, mix.Badges());
        }
    }

    public void Show(AscensionAltarViewModel? altar)
    {
        // Without an altar the whole view is switched off and the old list stays in shown. Past
        // this line altar isn't null, which the altar! below relies on.
        if (!Object.SetActiveState(altar is not null)) return;
        foreach (var ((display, mixButton, badge), potion) in places.Zip(shown = altar!.Potions))
        {
            display.Init(PotionIcons.Get(potion.Class, potion.Type), altar.Held(potion), potion.Amount, stockShortens: From10K);
            // Lesser potions get no mix button, and neither does a potion whose mixer has no route
            // at the moment.
            mixButton.Object.SetActive(potion.Type != PotionType.Lesser && router.HasRoute(Mixer(potion)));
            // Zero gives an empty text, 7 gives "7", and both 99 and 120 give "99+".
            badge.SetDynamicWidthNotificationText(altar.Mixable(potion) switch { 0 => "", >= 99 => "99+", var few => $"{few}" });
        }
    }

    protected override void OnCreate()
    {
        // Both i and place are new variables in each turn of the loop, so each handler keeps its
        // own index.
        foreach (var (i, place) in places.Index())
        {
            place.Potion.button.Clicked += () => AskForMore(shown[i], place.Potion);
            place.MixButton.Clicked += () => router.Open(Mixer(shown[i]));
        }
    }

    void AskForMore(PotionRequirement potion, NeededItemView display)
    {
        // If no route accepts this signal, the player gets a tooltip about the potion at the
        // clicked card instead, so the click still has an answer.
        var more = new GenericGetMoreRequestedSignal(GetMoreType.Potion, isInsufficientFunds: false, (potion.Class, (PotionType?)potion.Type));
        if (router.HasRoute(more)) router.Open(more);
        else tooltips.ShowForReward(new PlayerReward(RewardType.item, 1, potion.ItemId, PurchaseableItemTypes.Potion), display.Object, display.image.Picture);
    }

    static ItemMergeRequestedSignal Mixer(PotionRequirement potion) => new(new PotionExchangeMixerItem(potion.Class));
}
