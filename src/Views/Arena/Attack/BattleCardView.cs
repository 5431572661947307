/*
 * Displays one arena opponent, either as a target with a fight button or as a finished battle with
 * its outcome. Build creates the elements and OnCreate attaches the click handlers once, while
 * Init fills the row for a card and may run again for another one. The handlers therefore read the
 * current card from the shown field when they are clicked. The player's avatar comes from a
 * profile view model that can update later, and this view disposes of those it creates.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Log;
using Game.Characters;
using Game.Guilds;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Players;
using Game.Profiles;
using Game.Profiles.Others;
using Game.StaticData.Colors;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Arena.Attack;

/// The card of an opponent in the arena, or of a previous arena battle. Clicking a hero shows his details.
public sealed class BattleCardView : Component
{
    public const float Height = 205;
    /// <summary>
    /// A face is 66 wide and the next starts 74 further on, which leaves a gap of 8.
    /// </summary>
    const float FaceStep = 74, FaceWidth = 66;

    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly ISeasonalArenaStatusesProvider season = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ArenaPlayerProfileViewModel.Factory players = null!;
    [Inject] readonly RuzoriBotArenaPlayerProfileViewModel.Factory bots = null!;
    [Inject] readonly IArenaPlayerProfileUIController profiles = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    BattleCardModel? shown;
    /// <summary>
    /// The first feeds the avatar and is replaced on each Init. The second belongs to the profile
    /// last opened by a click, and lives until another is opened or the row is destroyed.
    /// </summary>
    IArenaPlayerProfileViewModel? profile, openedProfile;
    Action<BattleCardModel>? onAttackPressed;
    bool isLog;

    public required SpriteGraphic background { get; init; }
    public required PlayerAvatarCell playerAvatar { get; init; }
    public required Label playerName { get; init; }
    public required Label guildTagText { get; init; }
    public required Label partyPower { get; init; }
    public required Label arenaPoints { get; init; }
    public required Label pointsWhenVictorious { get; init; }
    public required Label pointsWhenLost { get; init; }
    public required AllHeroesCellWithBuff[] enemyHeroCells { get; init; }
    public required AllHeroesCellWithBuff enemyDragonCell { get; init; }
    public required ActionButton attackButton { get; init; }
    public required SceneObject battleStatusContainer { get; init; }
    public required Label battleStatus { get; init; }
    public required TimeAgoLabel timestamp { get; init; }

    public static TemplateInstantiator<Component> Template { get; } = new(Build);

    public static BattleCardView Build(SceneObject root)
    {
        var card = root.DockTop(Height).Paint(new OpponentCardBackground(BattleResult.None)).Top(688, Height);
        // One cell more than the largest party: the last is split off below for the dragon. The
        // cell with index 2 starts at x = 17 + 2 * 74 = 165.
        var faces = Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE + 1)
            .Select(index => AllHeroesCellWithBuff.Create(card.Child("Face").BottomLeft(FaceWidth, 75, x: 17 + index * FaceStep, y: 14), FaceWidth)).ToArray();
        card.Icon("trophy", 44).TopRight(x: -14, y: 10);
        var outcome = card.Child("Outcome").BottomRight(216, 84, x: -12, y: 12);
        return root.Add(new BattleCardView
        {
            background = card,
            playerAvatar = card.PlayerAvatar(AvatarShapeKind.Disc, 93).TopLeft(x: 17, y: 14),
            playerName = card.Text("", TextStyles.Strong(29)).Aligned(Align.Start).AutoSize(17).Shortened().TopLeft(250, 38, x: 124, y: 14),
            guildTagText = card.Text("", TextStyles.Quiet(22)).Aligned(Align.Start).AutoSize(15).TopLeft(90, 32, x: 380, y: 18),
            partyPower = Amount("attack", x: 121),
            arenaPoints = Amount("trophy", x: 290),
            pointsWhenVictorious = card.Text("", TextStyles.Strong(31) with { Color = Palette.Better })
                .Aligned(Align.End).AutoSize(17).TopRight(110, 42, x: -62, y: 12),
            pointsWhenLost = card.Text("", TextStyles.Strong(24) with { Color = Palette.Worse }).Aligned(Align.End).AutoSize(15)
                .TopRight(110, 32, x: -62, y: 54),
            enemyHeroCells = faces[..^1],
            enemyDragonCell = faces[^1],
            attackButton = card.ActionButton("ArenaScreen.Fight", Palette.Yellow, textSize: 30).BottomRight(208, 81, x: -14, y: 14),
            battleStatusContainer = outcome,
            battleStatus = outcome.Text("", TextStyles.Strong(30)).AutoSize(17).Top(216, 44, y: 6),
            timestamp = outcome.Text("", TextStyles.Quiet(21)).AutoSize(13).Bottom(216, 32, y: 2).ShowTimeAgo(),
        });

        Label Amount(string icon, float x)
        {
            card.Icon(icon, 37).TopLeft(x: x, y: 58);
            return card.Text("", TextStyles.Strong(26)).Aligned(Align.Start).AutoSize(15).TopLeft(120, 38, x: x + 43, y: 58);
        }
    }

    /// <summary>
    /// Fills the row for this card. Since the row may have shown another opponent, everything
    /// visible is set or hidden again, including parts that the new card doesn't use.
    /// </summary>
    public void Init(BattleCardModel card, bool isLog, Action<BattleCardModel> onAttackPressed)
    {
        (shown, this.isLog, this.onAttackPressed) = (card, isLog, onAttackPressed);
        // Only raids tint the background by the party's class; elsewhere the color is null.
        background.Show(new OpponentCardBackground(card.battleResult,
            mode is TowersArenaRules ? colors.GetColor(ColorsLibraryConsts.Character.ColorKeyForClass(card.partyClass)).ToRgbColor() : null));
        playerName.Says(card.playerName ?? "");
        guildTagText.Says(GuildDisplayFormatter.FormatTag(card.guildTag));
        arenaPoints.Text = card.playerArenaPoints.ToGameString();
        partyPower.Text = card.power.ToGameString(From1K);
        // Past battles show the seasonal statuses of the time when they ended, not those of today.
        ShowFaces(card, isLog ? card.endTime : null);
        ShowPlayer(card);

        // No result yet means that the opponent can still be fought. This decides between the
        // button and the outcome, which share the same corner.
        var isOpen = card.battleResult == BattleResult.None;
        attackButton.Object.SetActive(isOpen);
        attackButton.ShowPrice(mode.Tickets == Players.Energy.IPlayerEnergyManager.EnergyType.RuzOriArena ? "ticket-arena" : "ticket-tower", "1");
        battleStatusContainer.SetActive(!isOpen);
        var (isWon, scoreStats) = (card.battleResult == BattleResult.Win, card.attackStats);
        // This label has two roles: the possible gain while the battle is open, and the actual
        // change afterwards. After a defeat it shows the loss in the worse color, and
        // pointsWhenLost stays empty. The plus sign marks only points already won.
        pointsWhenVictorious.Text = $"{(isWon ? "+" : "")}{(isOpen || isWon ? scoreStats.winScoreDelta : scoreStats.loseScoreDelta).ToGameString()}";
        pointsWhenVictorious.Style = pointsWhenVictorious.Style with { Color = isOpen || isWon ? Palette.Better : Palette.Worse };
        // With a loss of -20 and a score of 12, this shows Max(-20, -12) = -12.
        pointsWhenLost.Text = isOpen ? Math.Max(scoreStats.loseScoreDelta, -mode.Stats.Score).ToGameString() : "";     // the score can't become negative
        // The remaining labels lie in the container hidden above, so their old contents can't be
        // seen.
        if (isOpen) return;
        battleStatus.Text = isWon ? "Arena.Victory".Translate().With('!') : "Arena.Defeat".Translate();
        battleStatus.Style = battleStatus.Style with { Color = isWon ? Palette.Better.Dark(.3) : Palette.Worse.Dark(.2) };
        // Passes a function instead of a fixed duration, so the age can be worked out again as
        // time goes on.
        timestamp.Show(() => clock.Now - card.endTime);
    }

    protected override void OnCreate()
    {
        // Looks up the callback and the card at the time of the click, so one subscription serves
        // each card the row shows.
        attackButton.Clicked += () => onAttackPressed?.Invoke(shown!);
        playerAvatar.actionButton.Clicked += ShowProfile;
        // Each pass has its own cell variable, so a handler inspects the character that its own
        // cell holds when pressed.
        foreach (var cell in enemyHeroCells.Append(enemyDragonCell))
        {
            cell.AllHeroesCell.OnCellPressed += _ => Inspect(cell.AllHeroesCell.Character);
            cell.AllHeroesCell.OnCellInfoPressed += _ => Inspect(cell.AllHeroesCell.Character);
        }
    }

    protected override void OnDestroy()
    {
        // Detaches the handler too, so that a late profile update can't reach a destroyed row.
        ReleaseProfile();
        (openedProfile as IDisposable)?.Dispose();
    }

    void ShowFaces(BattleCardModel card, DateTime? time)
    {
        // Parties may be smaller than the number of cells. With three heroes, index 3 and above
        // yield null, and those cells are hidden.
        foreach (var (index, cell) in enemyHeroCells.Index()) Show(cell, card.party.ElementAtOrDefault(index));
        Show(enemyDragonCell, card.dragon);

        void Show(AllHeroesCellWithBuff cell, ICharacter? character)
        {
            // SetActiveState hands back the state it was given, so a cell without a character is
            // hidden and skipped in one step.
            if (!cell.Object.SetActiveState(character is not null)) return;
            cell.AllHeroesCell.Init(character!);
            var buff = season.GetSeasonalArenaStatusType(character!, time);
            if (cell.SeasonalBuffButtonView.Object.SetActiveState(buff is not null))
                cell.SeasonalBuffButtonView.Init(buff!.Value, season.GetStatusForCharacter(character!, time));
        }
    }

    void ShowPlayer(BattleCardModel card)
    {
        // The previous profile must go first, or its next update would still call ShowAvatar on
        // this row.
        ReleaseProfile();
        profile = ProfileOf(card);
        profile?.OnArenaPlayerDetailsUpdated += ShowAvatar;
        // Draws what the profile knows at once; the event repeats this when more details arrive.
        ShowAvatar();
    }

    /// <summary>
    /// Creates a new view model on each call, which the caller must dispose of. Null if the card
    /// has no player id, or if it is a bot whose data the current cycle's progress doesn't contain;
    /// the row then hides the avatar and ignores clicks on it.
    /// </summary>
    IArenaPlayerProfileViewModel? ProfileOf(BattleCardModel card) => string.IsNullOrEmpty(card.playerFirebaseId) ? null
        : !card.IsBot ? players.Create(card.playerFirebaseId)
        : (mode.Manager.CurrentCycleProgress as RuzOriCycleSDO)?.BotArenaData?.GetValueOrDefault(card.playerFirebaseId) is { } bot ? bots.Create(bot) : null;

    void ShowAvatar()
    {
        if (!playerAvatar.Object.SetActiveState(profile is not null)) return;
        playerAvatar.Init(profile!.CharacterData);
        playerAvatar.SetPrestige(profile.Prestige);
    }

    void ReleaseProfile()
    {
        profile?.OnArenaPlayerDetailsUpdated -= ShowAvatar;
        (profile as IDisposable)?.Dispose();
        profile = null;
    }

    /// Opens the opponent's profile. It gets its own view model, since this row may be reused for another opponent.
    void ShowProfile()
    {
        // Checked before the old view model is disposed of, so a click that can't open a profile
        // leaves the last one intact.
        if (shown is not { } card || ProfileOf(card) is not { } player) return;
        (openedProfile as IDisposable)?.Dispose();
        openedProfile = player;
        // The party is described by a callback, so the text is built only if it is asked for.
        profiles.Show(player, mode is TowersArenaRules ? "Raids Arena Battle Card" : "Arena Battle Card",
            () => BattleLogger.DescribeParty(card.party));
    }

    /// Called when a hero on the card of an arena opponent is clicked. Shows the hero's details, except on the cards in the log of past battles.
    void Inspect(ICharacter? character)
    {
        // A dragon isn't part of the party list, so it is shown alone, while a hero comes with his
        // whole party.
        if (character is not null && !isLog) cards.Show(character, character.IsDragon ? [character] : shown!.party, CardViewMode.PreBattlePreviewArena);
    }
}
