/*
 * Controls the buttons around the guild list, while GuildsList handles the list itself. One flag,
 * set through LoadState, decides between two modes: buttons to create a guild and open the
 * leaderboard, or a button back to the player's own guild. The flag is also what SaveState
 * returns, so the mode survives when the state is saved and loaded.
 */
using Game.Bars;
using Game.Guilds.Banners;
using Game.Guilds.Editing;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.List;

/// The screen for finding or creating a guild. Players who already are in a guild can return to it.
public sealed class GuildListScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IGuildCreateEditUIController createEdit = null!;
    [Inject] readonly IGuildSpritesProvider sprites = null!;
    [Inject] readonly IGuildLeaderboardDialogUIController leaderboard = null!;
    bool isSearchFromActiveGuild;

    public Action? OnCancelSearchClicked { get; set; }

    public required ActionButton createGuildButton { get; init; }
    public required ActionButton cancelSearchButton { get; init; }
    public required ActionButton leaderboardButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    public override bool ShouldHideMainTabBar => false;

    public override object SaveState() => isSearchFromActiveGuild;

    public override void LoadState(object state)
    {
        // A state of another type is ignored and leaves the mode as it was.
        if (state is not bool isSearch) return;
        isSearchFromActiveGuild = isSearch;
        // While the screen is off, the flag is only stored, and OnEnable shows the right buttons
        // later.
        if (IsOn) ShowButtons();
    }

    protected override void OnCreate()
    {
        // The default values are made at each click, so the form starts anew.
        createGuildButton.Clicked += () => createEdit.Show(new(), state: GuildInfoForm.GetDefaultValuesForCreate(sprites)).Forget();
        cancelSearchButton.Clicked += () => OnCancelSearchClicked?.Invoke();
        leaderboardButton.Clicked += () => leaderboard.Show(new()).Forget();
    }

    protected override void OnEnable() => ShowButtons();

    void ShowButtons()
    {
        createGuildButton.Object.SetActive(!isSearchFromActiveGuild);
        leaderboardButton.Object.SetActive(!isSearchFromActiveGuild);
        cancelSearchButton.Object.SetActive(isSearchFromActiveGuild);
    }
}
