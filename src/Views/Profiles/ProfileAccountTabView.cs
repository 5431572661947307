/*
 * Fills the player's own profile page with his avatar, name, level and figures. OnCreate connects
 * the buttons and the events about avatars, OnEnable listens for changes of the player and calls
 * Show, and Show rewrites all the texts from the player and his arena record. ShowAvatar is a
 * separate step because changes of the avatar need no new figures. The avatar and its edit button
 * both open the avatar selection, whose result comes back through OnSelectedCharacterChanged.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Arena;
using Game.Completion.LevelPrizes;
using Game.Identity;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Game.Widgets.Badges;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The tab in the player's own profile with his name, his avatar, his level, and figures such as his army's power.
public sealed class ProfileAccountTabView : Component
{
    const float LevelSize = 1.9f;
    /// <summary>
    /// Stands in for a guild or an arena tier that is missing or not known yet.
    /// </summary>
    const string Nothing = "–";

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    [Inject] readonly IRuzOriTierConfigProvider tiers = null!;
    [Inject] readonly IPlayerAvatarSelectionManager avatars = null!;
    [Inject] readonly IPlayerAvatarSelectionUIController avatarSelection = null!;
    [Inject] readonly IPlayerLevelRewardsListUIController levelRewards = null!;
    /// <summary>
    /// Created in OnCreate from the edit button, so ShowAvatar may only run after that.
    /// </summary>
    PanelNotificationController avatarBadge = null!;

    /// The player's avatar, above the tabs of his profile.
    public required PlayerAvatarCell avatarCell { get; init; }
    public required ActionButton editAvatarButton { get; init; }

    public required PanelNotificationController tabBadge { get; init; }
    public required SimpleBadgeView levelTag { get; init; }

    public required Label playerName { get; init; }
    public required ActionButton changeNameButton { get; init; }
    public required Label playerLevel { get; init; }
    public required Label playerPower { get; init; }
    public required Label heroes { get; init; }
    public required Label dragons { get; init; }
    public required Label guild { get; init; }
    public required Label arenaTier { get; init; }
    public required ExperienceSlider experience { get; init; }
    public required Button playerLevelRewardsButton { get; init; }
    public required ProfilePrestigeView prestigeView { get; init; }

    protected override void OnCreate()
    {
        levelTag.Object.Scale = new(LevelSize);
        avatarBadge = editAvatarButton.Badges();
        playerLevelRewardsButton.Clicked += () => levelRewards.Show().Forget();
        editAvatarButton.Clicked += ChooseAvatar;
        avatarCell.OnSelected += _ => ChooseAvatar();
        // Choosing an avatar and seeing a new one both end in ShowAvatar, which updates the
        // picture and the two badges together.
        Listen(() => avatars.OnSelectedCharacterChanged += ShowAvatar, () => avatars.OnSelectedCharacterChanged -= ShowAvatar);
        Listen(() => avatars.OnNewCharactersUpdated += ShowAvatar, () => avatars.OnNewCharactersUpdated -= ShowAvatar);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<PlayerChangedNameSignal>(Show);
        ListenWhileOn<LocalPlayerPrestigeStartedSignal>(Show);
        // The record is kept in a local variable, so the handler is removed from the same object
        // it was added to, even if the provider has another one by then. Without a record at this
        // moment nothing is subscribed until the tab is enabled again.
        if (arenaPlayers.LocalArenaPlayer is { } record) ListenWhileOn(() => record.onPlayerDetailsUpdated += Show,
            () => record.onPlayerDetailsUpdated -= Show);
        Show();
    }

    void ChooseAvatar() => avatarSelection.Show().Forget();

    void Show()
    {
        // Without a loaded player the tab keeps the texts it has.
        if (players.LocalPlayer is not { } player) return;
        var progress = player.DisplayProgress;
        ShowAvatar();
        levelTag.Init($"{progress.Level}", Palette.Purple);
        playerName.Says(string.IsNullOrEmpty(player.name) ? "profile.user".Translate() : player.name);
        // Level 57 of 60 reads "57/60", and with prestige 2 "57/60 (P2)".
        playerLevel.Text = $"{progress.Level}/{progress.MaxLevel}{(player.IsPrestiged ? $" ({PlayerPrestigeBadgeView.FormatBadge(player.Prestige)})" : "")}";
        playerPower.Text = PowerCalculationHelper.CalcArmyStrength(player.AllCharacters, player.AllDragons).ToGameString();
        (heroes.Text, dragons.Text) = (player.AllCharacters.Count.ToGameString(), player.AllDragons.Count.ToGameString());
        // The pattern covers three cases at once: no arena record, no guild, and a guild with an
        // empty name all show the dash.
        guild.Text = arenaPlayers.LocalArenaPlayer?.guildItemData?.displayName is { Length: > 0 } name ? name : Nothing;
        // The score only counts once the record is ready, and it must also belong to a tier.
        // Otherwise the dash is shown.
        arenaTier.Text = arenaPlayers.LocalArenaPlayer is { IsReady: true } known && tiers.GetCurrentTierForScore(known.ruzOriScore) is { } tier
            ? tier.Type.ToRomanNumeralRepresentation() : Nothing;
        experience.Init(progress);
    }

    void ShowAvatar()
    {
        avatarCell.Init(avatars.GetSelectedCharacterData());
        // The events about avatars call this method without the check in Show, so there may be no
        // player here. His prestige then counts as 0.
        avatarCell.SetPrestige(players.LocalPlayer?.Prestige ?? 0);
        // New avatars alone are not enough, the cell must also find the player's level high
        // enough. The result is set in both directions, so the badges disappear once the avatar
        // selection has cleared the new ids.
        var hasNew = avatars.NewCharacterIds.Count > 0 && avatarCell.IsPlayerLevelHighEnoughForNewBadge();
        avatarBadge.SetExclamationNotification(hasNew);
        tabBadge.SetExclamationNotification(hasNew);
    }
}
