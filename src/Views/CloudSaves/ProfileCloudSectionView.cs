/*
 * Keeps a profile row in step with the cloud connection. When the row is enabled, it subscribes to
 * the view model and to the signal of a successful save, then draws both parts once, since it may
 * have missed changes while it was off. Later refreshes redraw the link, show errors and may pass
 * the player's name on to the social name setter.
 */
using Engine;
using Engine.Typography;
using Game.CloudSaves.Linking;
using Game.Kit;
using Game.Players;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// The row in the player's profile that explains accounts, and shows the connection and the time of the last cloud save.
public sealed class ProfileCloudSectionView : Component
{
    [Inject] readonly ICloudConnectionViewModel viewModel = null!;
    [Inject] readonly IGameDataManager gameData = null!;
    [Inject] readonly ICloudSocialNameSetter socialName = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    public required Label title { get; init; }
    public required Label description { get; init; }
    public required TimeAgoLabel lastCloudSave { get; init; }
    public required Label connectionStateLabel { get; init; }
    public required ActionButton connectButton { get; init; }

    protected override void OnCreate()
    {
        title.Says(GameConsts.Cloud.PROVIDER_TITLE());
        description.Says(GameConsts.Cloud.ProfileCloudSectionDescription);
        // Unlike ConnectButtonView, a click here doesn't ask to sign in to the existing account on
        // a conflict.
        connectButton.Clicked += () => viewModel.HandleClick(shouldTryRelinkingOnFailure: false, shouldSignInToExistingOnConflict: false);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        ListenWhileOn<CloudSaveSuccessSignal>(ShowLastSave);
        ShowLastSave();
        ShowLink();
    }

    void Refresh(CloudSyncStateChangedArgs args)
    {
        ShowLink();
        if (args.errorMessage != "") CharacterAlertDialog.LoadErrorDialog(args.errorMessage, GameConsts.Cloud.Connect);
        // The name is only sent while an account is linked, a local player exists and this change
        // switched neither the account nor the save owner. The row doesn't wait for the result.
        if (viewModel.LinkedName != null && args is { didSwitchAccounts: false, didSwitchToSaveOwner: false } && players.LocalPlayer is { } player)
            socialName.TrySetName(player).Forget();
    }

    void ShowLastSave()
    {
        lastCloudSave.label.Text = "profile.account.timeUnavailable".Translate();
        // Passes a function instead of a value, so that the elapsed time can be read anew.
        lastCloudSave.Show(() => gameData.TimeElaspedSinceCloudSave);
    }

    void ShowLink()
    {
        var name = viewModel.LinkedName;
        // Without a linked name only the status is shown; with the name Ada, the status is
        // followed by a colon and Ada. The same null check picks the colours of the label and the
        // button.
        connectionStateLabel.Says(name == null ? viewModel.ConnectionStatusText : $"{viewModel.ConnectionStatusText.With(':')} {name}");
        connectionStateLabel.Style = connectionStateLabel.Style with { Color = name == null ? Palette.Worse : Palette.Better };
        (connectButton.Text, connectButton.Color) = (viewModel.ConnectButtonText, name == null ? Palette.Blue : Palette.Slate);
        connectButton.Interactable = viewModel.IsConnectButtonInteractable;
    }
}
