/*
 * Shows the guild's pending join requests in a scrolling list and keeps it in step with
 * IGuildJoinRequestsManager, which owns the data. When the view is enabled, it shows a spinner and
 * fetches the requests; Refresh then replaces the spinner with the rows or the empty state.
 * Answering a request in a player's profile comes back through the row's callback to Remove.
 * GuildJoinRequestsDialogScene builds the view.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Requests;

/// Lists the players who want to join the guild. Requests are answered in their profiles.
public sealed class GuildJoinRequestsDialogView : ModalPopup, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    [Inject] readonly IGuildJoinRequestsManager requests = null!;

    public required SmartScroll smartScroll { get; init; }
    public required SceneObject loadingContainer { get; init; }
    public required SceneObject emptyStateContainer { get; init; }

    /// <summary>
    /// Read from the manager at each call, so the view has no copy that could become outdated.
    /// After a change, the list needs a Refresh.
    /// </summary>
    public int ItemCount => requests.JoinRequests.Count;

    public int PoolSizeForTemplateIndex(int templateIndex) => 10;
    public float GetHeight(int index) => GuildJoinRequestListItem.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var request = requests.JoinRequests[index];
        item.Get<GuildJoinRequestListItem>()!.DisplayPlayer(request, onProcessed: () => Remove(request.userId));
    }

    protected override void OnCreate()
    {
        (smartScroll.TopPadding, smartScroll.bottomPadding) = (10, 10);
        // Nothing is drawn yet, since the requests are fetched in OnEnable.
        smartScroll.Init(this, shouldRefresh: false);
    }

    protected override void OnEnable()
    {
        // Besides the fetch below, this also catches updates that come while the dialog is open,
        // such as those after a removal.
        ListenWhileOn(() => requests.OnJoinRequestsUpdated += Refresh, () => requests.OnJoinRequestsUpdated -= Refresh);
        emptyStateContainer.SetActive(false);
        loadingContainer.SetActive(true);
        FetchUpdatedRequests().Forget();
    }

    /// Removes all requests of a player to join the guild. Searches by his id, since the list may have changed while his profile was open.
    void Remove(string? userId)
    {
        // Runs backwards, because a removal moves the later requests down by one. With matches at
        // 1 and 3, removing 3 first leaves 1 in its place.
        for (var i = requests.JoinRequests.Count - 1; i >= 0; i--)
            if (requests.JoinRequests[i].userId == userId) requests.RemoveRequestLocally(i);
        // Asks for the current requests again after the local removal. The result isn't awaited.
        requests.UpdateJoinRequests().Forget();
    }

    async Task FetchUpdatedRequests()
    {
        var isKnown = await requests.UpdateJoinRequests();
        // The dialog may have been closed during the loading; then neither the list nor an alert
        // should appear.
        if (!IsOn) return;
        // Runs even if loading failed, so that the spinner goes away and requests known from
        // before are shown.
        Refresh();
        if (isKnown) return;
        emptyStateContainer.SetActive(false);                     // there may be requests to join, but they couldn't be loaded
        SetAlertDialog(CharacterAlertDialog.LoadSomethingWentWrongDialog());
    }

    void Refresh()
    {
        loadingContainer.SetActive(false);
        smartScroll.Refresh(shouldResetScroll: true);
        // Hides the empty state again as soon as there are requests.
        emptyStateContainer.SetActive(ItemCount == 0);
    }
}

public static class GuildJoinRequestsDialogScene
{
    public const string Name = "GuildJoinRequestsDialogScene";
    const float Width = 660, Height = 860;

    [SceneBuilder(Name)]
    public static GuildJoinRequestsDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Room").Fill(sides: 10, ends: 40).Child("Place").Center(Width, Height + 60).Shrinks().Dialog("Guilds.Requests", Width, Height);
        var field = dialog.SunkField().FullHeight(608, top: 84, bottom: 32);
        return root.Add(new GuildJoinRequestsDialogView
        {
            background = backdrop,
            smartScroll = field.SmartScroll(spacing: 10, new TemplateInstantiator<Component>(GuildJoinRequestListItem.Build)).Fill(sides: 0, ends: 5),
            loadingContainer = field.Spinner(90).Object,
            emptyStateContainer = field.EmptyState("people", "Guilds.NoRequests").Hidden(),
            closeButton = dialog.CloseButton(),
        });
    }
}
