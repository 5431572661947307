using Engine;
using Game.Empire;
using Game.Guides;
using Game.Kit;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Results;

/// After a defeat: how the stage is won. It is there only where a guide can be opened.
sealed class GuideButton(MapScreensManager router, IInfoTooltipManager tooltips, FrameLoop loop) : IResultAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("Guide", "info", Palette.Blue);
        ShowGuideSignal? request = null;
        button.Clicked += () => router.Open(request!);
        result.Loaded += payload =>
        {
            request = payload.GuidePayload is var (guide, _) ? new(guide, Source: "BattleLost") : null;
            button.Object.SetActive(request is not null && router.Leads(request));
            if (button.Object.ActiveSelf && payload.GuidePayload is (_, ShowTooltip: true)) loop.Later(.5, () => PointAt(button, result), unscaled: true);
        };
    }

    void PointAt(ActionButton button, CompletionScreenView result)
    {
        if (!button.IsOn || !result.IsSeen) return;

        tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = "Completion.DefeatGuideTitle".Translate(),
            Description = "Completion.DefeatGuideMessage".Translate(),
            TitleImage = button.Icon.Picture,
            IsBrief = true,
        }));
    }
}
