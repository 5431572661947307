using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Ads;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards.Items;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Spare;

/// An entry in the shop with a reward that the player gets for watching an advertisement.
public sealed class RewardedAdItem : Component
{
    public const float Width = 190, Height = 230;

    [Inject] readonly IAdsManager adsManager = null!;
    string placementName = "";

    public required SpriteGraphic rewardImage { get; init; }
    public required Label rewardTitle { get; init; }
    public required ActionButton watchButton { get; init; }

    public ConsumableItemData? purchased { get; private set; }

    /// Creates the card that offers a reward for watching an advertisement. It is hidden until it has a reward to show.
    public static RewardedAdItem Build(ISceneElement parent)
    {
        var card = parent.Child("RewardedAdItem").Center(Width, Height).Hidden();
        card.Card().Fill();
        var well = card.Paint(new CardPictureBackground(Palette.Purple)).Top(Width - 22, 110, y: 11);
        return card.Add(new RewardedAdItem
        {
            rewardImage = well.Icon("gift", 92),
            rewardTitle = card.Text("", TextStyles.Strong(21)).AutoSize(13).Top(Width - 20, 30, y: 126),
            watchButton = card.ActionButton("General.Watch", Palette.Purple, textSize: 25, icon: "puppets").Bottom(Width - 24, 58, y: 10),
        });
    }

    public void Init(ConsumableItemData item, string placement)
    {
        (purchased, placementName) = (item, placement);
        rewardImage.ShowIcon(item.iconRef);
        rewardTitle.Text = item.LocalizedName;
        Object.SetActive(true);
    }

    /// Starts the advertisement and hides the panel that offers the reward for it, whatever the result.
    public void AdReqeusted()
    {
        adsManager.ShowRewardedVideo(placementName, callback: null);
        Object.GetInParents<RewardedAdShopPanel>()?.Object.SetActive(false);
    }

    protected override void OnCreate() => watchButton.Clicked += AdReqeusted;
}
