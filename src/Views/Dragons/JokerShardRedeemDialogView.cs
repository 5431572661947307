/*
 * Builds and runs the dialog in which joker shards are exchanged for shards of one dragon. The
 * dragon arrives through LoadState, which sets the icons, the range of the picker and whether the
 * picker is shown. From then on the picker holds the chosen amount, and its change event calls
 * Refresh to rewrite both counts and update the button. A tap on the button passes dragon and
 * amount to JokerShards and closes the dialog if that reports success.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.GetMore;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Icons;
using Game.Widgets.Pictures;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// A dialog for converting joker shards into shards of a certain dragon. The dragon is passed when the dialog is opened.
public sealed class JokerShardRedeemDialogView : ModalPopup, IUIControllerViewVoidPayload
{
    public const string SceneName = "JokerShardRedeemDialogScene";

    [Inject] readonly JokerShards jokers = null!;

    /// <summary>
    /// Null until LoadState has set it, which is why the click handler checks it.
    /// </summary>
    ICharacter? dragon;

    public required AmountPicker amountPicker { get; init; }
    public required ActionButton redeemButton { get; init; }
    public required SpriteGraphic jokerShardImage { get; init; }
    public required SpriteGraphic targetShardImage { get; init; }
    public required AssetSpriteHolder assetSpriteHolder { get; init; }
    public required Label jokerShardCountText { get; init; }
    public required Label redeemAmountText { get; init; }
    public required Label readyForRankUpText { get; init; }

    [SceneBuilder(SceneName)]
    public static JokerShardRedeemDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("Altars.Jokers.Title", width: 620, height: 560);
        var field = dialog.SunkField().Top(540, 220, y: 80);
        field.Icon("arrow", 48).Mirrored().Move(y: 20);
        return root.Add(new JokerShardRedeemDialogView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            jokerShardImage = field.Icon("joker", 140).Top(x: -140, y: 16),
            targetShardImage = field.Icon("dragon-shard", 140).Top(x: 140, y: 16),
            assetSpriteHolder = field.Object.Add(new AssetSpriteHolder()),
            jokerShardCountText = field.Text("", TextStyles.Strong(32)).Bottom(220, 46, x: -140, y: 12),
            redeemAmountText = field.Text("", TextStyles.Strong(32)).Bottom(220, 46, x: 140, y: 12),
            amountPicker = AmountPicker.Build(dialog).Top(y: 324),
            readyForRankUpText = dialog.Text("Altars.DragonReadyForRankUp", TextStyles.Strong(32) with { Color = Palette.Better })
                .AutoSize(20).Top(540, 64, y: 324).Hidden(),
            redeemButton = dialog.ActionButton("Altars.Jokers.Redeem", Palette.Green).Irreversible().Bottom(380, 100, y: 42),
        });
    }

    public override void LoadState(object state)
    {
        if ((dragon = state.AssertIs<ICharacter>()) is null) return;
        var most = jokers.MaxRedeemable(dragon);
        // Falls back to the plain joker icon if the rarity has no sprite of its own.
        jokerShardImage.ShowIcon(JokerShardsSprites.GetByRarity(dragon.Rarity) ?? "joker");
        // The icon from Build stays visible until the loaded sprite is passed to Show.
        assetSpriteHolder.LoadSprite(SpriteAddressLocator.ShardByClassName(dragon.BaseData, nameof(targetShardImage)), targetShardImage.Show);
        // The picker and the rank-up text occupy the same place, so just one of them is active:
        // the text if the dragon is ready to rank up, otherwise the picker.
        amountPicker.Object.SetActive(!readyForRankUpText.Object.SetActiveState(jokers.IsReadyForRankUp(dragon)));
        // The lower bound drops to 0 if nothing can be redeemed, so that it never exceeds the
        // upper one. With most = 12 the range is 1 to 12, with most = 0 it is 0 to 0.
        amountPicker.ViewModel.Setup(jumpSize: 1, most, minAmount: Math.Min(1, most), startingAmount: 1);
        // Called directly, so that the texts are filled even if Setup raises no change event.
        Refresh();
    }

    protected override void OnCreate()
    {
        amountPicker.ViewModel.OnAmountChanged += Refresh;
        redeemButton.Clicked += () =>
        {
            // If redeeming fails, the dialog stays open with the picked amount.
            if (dragon is not null && jokers.TryRedeem(dragon, amountPicker.ViewModel.Amount)) Close();
        };
    }

    void Refresh()
    {
        var picked = amountPicker.ViewModel;
        (jokerShardCountText.Text, redeemAmountText.Text) = ($"{picked.Amount.ToGameString()}/{picked.MaxAmount.ToGameString()}", picked.Amount.ToGameString());
        redeemButton.Interactable = picked.Amount > 0;
    }
}
