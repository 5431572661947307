using Game.Guides;
using Game.Kit;
using Game.Screens.Routing;
using Game.Widgets.Badges;

namespace Game.Completion.Results;

/// After a defeat: how the stage is won. It is there only where a guide can be opened, and wears a sign when the adviser speaks of it.
sealed class GuideButton(MapScreensManager router) : IResultAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("Guide", "info", Palette.Blue);
        var sign = button.Object.Add(new PanelNotificationController());
        ShowGuideSignal? request = null;
        button.Clicked += () => router.Open(request!);
        result.Loaded += payload =>
        {
            request = payload.GuidePayload is var (guide, _) ? new(guide, Source: "BattleLost") : null;
            button.Object.SetActive(request is not null && router.Leads(request));
            sign.SetExclamationNotification(payload.GuidePayload is (_, ShowTooltip: true));
        };
    }
}
