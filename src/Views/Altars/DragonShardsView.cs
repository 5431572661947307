/*
 * Shows a dragon's progress in shards and offers joker shards in their place. Show stores the
 * dragon and sets up both buttons. The click handlers, attached once in OnCreate, and the two
 * signal properties read the stored dragon, so they follow the latest call.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Dragons;
using Game.GetMore;
using Game.Kit;
using Game.Screens.Routing;
using Game.StaticData.Icons;
using Game.Widgets.Sliders;
using Infrastructure.Formatting;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Altars;

/// The shards for a dragon's next rank, and the joker shards that can replace them.
public sealed class DragonShardsView : Component
{
    [Inject] readonly JokerShards jokers = null!;
    [Inject] readonly JokerShardRedeemDialogUIController redeemDialog = null!;
    [Inject] readonly MapScreensManager router = null!;

    ICharacter? dragon;

    public required CharacterShardSliderView shardSliderView { get; init; }
    public required ActionButton jokerShardRedeemButton { get; init; }

    /// <summary>
    /// Built anew at each access from the current dragon, so it may only be read while one is set.
    /// The same holds for MoreShards.
    /// </summary>
    GenericGetMoreRequestedSignal MoreJokers => new(GetMoreType.JokerShards, isInsufficientFunds: false, dragon!.Rarity);
    GenericGetMoreRequestedSignal MoreShards => new(GetMoreType.Shard, isInsufficientFunds: false, dragon!.BaseId);

    public static DragonShardsView Build(ISceneElement field)
    {
        var container = field.Child("Shards").Center(600, 220);
        return field.Hidden().Object.Add(new DragonShardsView
        {
            shardSliderView = container.ShardSlider(540, 76, textSize: 34, canAskForMore: true).Top(y: 6),
            jokerShardRedeemButton = container.ActionButton("Altars.Jokers.Use", Palette.Purple, textSize: 30).Bottom(440, 90),
        });
    }

    public void Show(ICharacter? target)
    {
        // Stored before anything else, because the route checks below build their signals from
        // this field.
        Object.SetActive((dragon = target) is not null);
        if (target is null) return;
        shardSliderView.DisplayForCharacterId(target.BaseId);
        shardSliderView.plusButton.Object.SetActive(router.HasRoute(MoreShards));
        if (!jokerShardRedeemButton.Object.SetActiveState(JokerShards.ExistFor(target))) return;
        var owned = jokers.JokerShardsOwned(target);
        jokerShardRedeemButton.ShowAmount(JokerShardsSprites.GetByRarity(target.Rarity), owned > 0 ? owned.ToGameString() : null);
        // With no joker shards the button stays usable if there is a route to get some; the click
        // then takes that route.
        jokerShardRedeemButton.Interactable = owned > 0 || router.HasRoute(MoreJokers);
    }

    protected override void OnCreate()
    {
        shardSliderView.MoreRequested += _ => router.TryOpen(MoreShards);
        jokerShardRedeemButton.Clicked += () =>
        {
            // Counted again at the click, since the number may have changed after Show. With at
            // least one the redeem dialog opens for this dragon.
            if (jokers.JokerShardsOwned(dragon!) > 0) redeemDialog.Show(new(), state: dragon).Forget();
            else router.Open(MoreJokers);
        };
    }
}
