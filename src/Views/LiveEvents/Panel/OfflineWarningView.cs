/*
 * Shows a connection warning with a retry button, and a spinner in its place after a click. Build
 * creates the parts, OnCreate wires the button, and Show keeps exactly one of the two visible. The
 * click doesn't wait for the check it starts; the outcome arrives through
 * OnInternetConnectionChanged, where Refresh hides the object.
 */
using Engine;
using Engine.Building;
using Game.Cloud;
using Game.Kit;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Panel;

/// Shown if a leaderboard needs a connection. A click tries to connect until that succeeds.
public sealed class OfflineWarningView : Component
{
    [Inject] readonly IInternetConnectionManager connection = null!;

    public required ActionButton retryButton { get; init; }
    public required SceneObject warningMessage { get; init; }
    public required SceneObject connecting { get; init; }

    public static OfflineWarningView Build(SceneObject place, bool isOnDark = false)
    {
        if (isOnDark) place.DarkPanel().Center(600, 330);
        var message = place.Child("Message").Center(460, 300);
        message.EmptyState("cloud", "General.CheckConnection", isOnDark).Top(y: 10);
        return place.Add(new OfflineWarningView
        {
            warningMessage = message,
            retryButton = message.ActionButton("General.Retry", Palette.Blue, textSize: 30).Bottom(240, 76),
            connecting = place.Child("Connecting").Center(120, 120).Hidden(),
        });
    }

    protected override void OnCreate()
    {
        connecting.Spinner(100);
        retryButton.Clicked += () =>
        {
            Show(isConnecting: true);
            connection.RefreshConnectionStatusIfNeeded(force: true).Forget();
        };
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => connection.OnInternetConnectionChanged += Refresh, () => connection.OnInternetConnectionChanged -= Refresh);
        // Resets the spinner that an earlier retry may have left on, so a warning that is shown
        // again starts with its message and button.
        Show(isConnecting: false);
    }

    void Refresh()
    {
        // Only a connected state hides the warning; other changes leave it as it is.
        if (connection.IsConnectedToInternet) Object.SetActive(false);
    }

    void Show(bool isConnecting)
    {
        warningMessage.SetActive(!isConnecting);
        connecting.SetActive(isConnecting);
    }
}
