/*
 * Adds a button to the result screen that opens the guide named in the payload. Each loaded result
 * replaces the request that the click handler uses, and hides the button if there is no guide or
 * no route to it.
 */
using Engine;
using Game.Guides;
using Game.Kit;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Infrastructure.Localization;

namespace Game.Completion.Results;

/// After a defeat, opens a guide for the stage, if there is one. A tooltip points at it the first time.
sealed class GuideButton(MapScreensManager router, IInfoTooltipManager tooltips, FrameLoop loop) : IResultScreenAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("Guide", "info", Palette.Blue);
        // Shared by the handlers below. The click may rely on it not being null, because the
        // button is active only with a request.
        ShowGuideSignal? request = null;
        button.Clicked += () => router.Open(request!);
        result.Loaded += payload =>
        {
            request = payload.GuidePayload is var (guide, _) ? new(guide, Source: "BattleLost") : null;
            button.Object.SetActive(request is not null && router.HasRoute(request));
            if (payload.GuidePayload is (_, ShowTooltip: true)) loop.Later(.5, PointAt, unscaled: true, result.DestroyToken);
        };

        void PointAt()
        {
            // Checked half a second after loading, when another screen may have the focus or the
            // button may be hidden for want of a route.
            if (result.IsFocused && button.IsOn)
                tooltips.ShowTooltipUsingPayload(new(button.Object, new()
                {
                    Title = "Completion.DefeatGuideTitle".Translate(),
                    Description = "Completion.DefeatGuideMessage".Translate(),
                    TitleImage = button.Icon.Picture,
                    IsBrief = true,
                }));
        }
    }
}
