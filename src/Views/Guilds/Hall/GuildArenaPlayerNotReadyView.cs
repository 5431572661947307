/*
 * Shows either a spinner or a notice about the connection in a card in the guild hall. The scene
 * builder creates both in the same card, and the view's Refresh switches between them whenever the
 * connection changes. The view only reports the wait and doesn't itself move on to the guild
 * screen.
 */
using Engine;
using Engine.Building;
using Game.Cloud;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Guilds.Hall;

/// The screen that is shown instead of the guild screen until the server has sent the player's profile, which contains his guild. Without a connection,
/// explains that.
public sealed class GuildArenaPlayerNotReadyView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IInternetConnectionManager connection = null!;

    public required SceneObject waiting { get; init; }
    public required SceneObject offlineNotice { get; init; }

    public override bool ShouldHideMainTabBar => false;

    protected override void OnEnable()
    {
        ListenWhileOn(() => connection.OnInternetConnectionChanged += Refresh, () => connection.OnInternetConnectionChanged -= Refresh);
        // Needed besides the subscription, since the event tells only of later changes and both
        // parts would otherwise keep their former visibility.
        Refresh();
    }

    void Refresh()
    {
        // The two conditions are opposites, so the spinner and the notice, which share the card,
        // don't overlap.
        waiting.SetActive(connection.IsConnectedToInternet);
        offlineNotice.SetActive(!connection.IsConnectedToInternet);
    }
}

public static class GuildArenaPlayerNotReadyScreenScene
{
    public const string Name = "GuildArenaPlayerNotReadyScreenScene";

    [SceneBuilder(Name)]
    public static GuildArenaPlayerNotReadyView Build(SceneObject root)
    {
        var card = root.GuildHall().Lower.Card().Center(560, 220, y: 40);
        // Groups the spinner and its text, so that the view can switch them with one call.
        var waiting = card.Child("Waiting").Fill();
        waiting.Spinner(90).Move(y: 40);
        waiting.Text("Guilds.Waiting", TextStyles.Body(27)).Wrapped().AutoSize(20).Bottom(500, 70, y: 26);
        return root.Add(new GuildArenaPlayerNotReadyView { waiting = waiting, offlineNotice = card.EmptyState("cloud", "General.CheckConnection") });
    }
}
