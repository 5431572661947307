using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Dungeons.Levels;
using Game.Kit;
using Game.Missions.List;
using Game.Offers.Panels;
using Game.Passes;
using Game.Widgets.Lists;
using Game.Widgets.Timers;

namespace Game.MiniEvents;

public static class MiniEventScene
{
    public const string Name = "MiniEventScene";

    /// The lower part begins so far below the upper edge, where the stage is high enough for that.
    internal const float HeadHeight = 400;

    const float PrizeHeight = 155, BossTextsHeight = 132;

    [Scene(Name)]
    public static MiniEventScreenView Build(SceneObject root)
    {
        root.Fill();
        var scenery = root.Child("Scenery").Fill();
        root.WordShade().Head(HeadHeight).FromEdgeToEdge();
        root.HeadShade();
        var host = root.Child("Host").Top(720, HeadHeight);
        var title = root.Child("TitlePlace").TopLeft(430, 88, x: 28, y: 96);
        var description = root.Text("", Letters.Bright(24)).Wrapped().Aligned(Align.Start, Align.Start).AutoSize(16).TopLeft(390, 92, x: 32, y: 190);
        var timer = root.Countdown().TopLeft(x: 28, y: 290);

        var lower = root.Child("Lower").Tall(720, top: HeadHeight);
        lower.Paint(new Darkness()).Solid().Tall(0).FromEdgeToEdge();
        var tongues = lower.Child("Tongues").Fill();
        var quests = lower.Child("Quests").Fill();
        var list = quests.SmartScroll(spacing: 14, new(MissionsListItem.Build), new(GenericShopOfferPanelView.Build)).Broad(700, top: PrizeHeight + 38, broad: 1400);
        (list.TopPadding, list.bottomPadding) = (16, 60);
        var boss = lower.Child("Boss").Fill().Hidden();
        return root.Add(new MiniEventScreenView
        {
            closeButton = root.BackButton(),
            topPanel = root.Purse(right: [TopPanelCurrency.Diamond]),
            scenery = scenery,
            hostPlace = host,
            titlePlace = title,
            description = description,
            timerVisuals = timer,
            lower = lower,
            tonguesPlace = tongues,
            seasonScheduleButton = root.ActionButton("ArenaScreen.Schedule", Palette.Blue, textSize: 24).TopLeft(170, 50, x: 204, y: 284).Hidden(),
            questsTabParentObject = quests,
            completeAllMissionsListItem = CompleteAllMissionsListItem.Build(quests.Child("Prize").Top(672, PrizeHeight, y: 28)),
            smartScroll = list,
            seasonalBossParentObject = boss,
            seasonalBossDescription = boss.Text("", Letters.Bright(24)).Wrapped().AutoSize(16).Top(650, 62, y: 30),
            seasonalBossRequirementDescription = boss.Text("", Letters.Bright(21)).Wrapped().AutoSize(14).Top(650, 36, y: 94),
            seasonalBossView = RovuvodeScrollableLevelsListView.Build(boss, top: BossTextsHeight),
        });
    }
}
