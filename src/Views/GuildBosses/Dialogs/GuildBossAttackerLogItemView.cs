/*
 * Draws one attacker's row and opens his profile or chest on a click. Init may run repeatedly on
 * the same row, so it releases the previous profile before it subscribes to the new one, whose
 * update event runs ShowPlayer again. The click handlers are attached once in OnCreate and read
 * the fields that the last Init has set. The row owns both of its profile models and disposes of
 * them in OnDestroy.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.GuildBosses.Services;
using Game.Kit;
using Game.Profiles;
using Game.Profiles.Others;
using Game.Rewards.Chances;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.GuildBosses.Dialogs;

/// A row in the log of attacks on a guild boss: a guild member with his damage, the party of his last attack, and the chest that he has earned.
public sealed class GuildBossAttackerLogItemView : Component
{
    public const float Height = 176;
    /// <summary>
    /// The dragon takes one of these slots too. Slots are 76 apart and 70 wide, so the last starts
    /// at 12 + 5 × 76 = 392.
    /// </summary>
    const int SlotCount = 6;

    [Inject] readonly ArenaPlayerProfileViewModel.Factory profiles = null!;
    [Inject] readonly IArenaPlayerProfileUIController profileScreen = null!;
    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly GuildBossChestFactory chests = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    /// <summary>
    /// The first feeds the row and the second the profile screen. They are separate so that filling
    /// the row for another attacker does not dispose of the model that the screen was given.
    /// </summary>
    ArenaPlayerProfileViewModel? profile, opened;
    /// <summary>
    /// Null if the damage has earned no chest.
    /// </summary>
    ChanceReward? chest;
    string? userId;

    public required PlayerAvatarCell playerAvatarCell { get; init; }
    public required Label playerName { get; init; }
    public required Label playerGuildRoleText { get; init; }
    public required SpriteGraphic energyIcon { get; init; }
    public required Label energyText { get; init; }
    public required Label damageText { get; init; }
    public required HeroCell[] heroCells { get; init; }
    public required ActionButton rewardButton { get; init; }
    public required Label rewardText { get; init; }

    public static GuildBossAttackerLogItemView Build(SceneObject root)
    {
        var row = root.DockTop(Height).ListRow(Height).Fill(sides: 8, ends: 0);
        var facts = row.Child("Facts").TopRight(250, 40, x: -104, y: 12);
        facts.Icon("attack", 34).Right();
        return root.Add(new GuildBossAttackerLogItemView
        {
            playerAvatarCell = row.PlayerAvatar(AvatarShapeKind.Disc, 70).TopLeft(x: 10, y: 8),
            playerName = row.Text("", TextStyles.Strong(25)).Aligned(Align.Start).Shortened().TopLeft(190, 34, x: 92, y: 10),
            playerGuildRoleText = row.Text("", TextStyles.Quiet(19)).Aligned(Align.Start).TopLeft(190, 26, x: 92, y: 44),
            damageText = facts.Text("", TextStyles.Strong(24)).Aligned(Align.End).AutoSize(16).Right(108, 34, x: -38),
            energyIcon = facts.Icon("energy", 34).Right(x: -150),
            energyText = facts.Text("", TextStyles.Strong(24)).Aligned(Align.End).AutoSize(16).Right(54, 34, x: -188),
            heroCells = [.. Enumerable.Range(0, SlotCount).Select(slotIndex =>
                row.HeroCell(null, width: 70).IgnoresTouches().BottomLeft(x: 12 + slotIndex * 76, y: 10))],
            rewardButton = row.IconButton("chest", Palette.Purple, iconSize: 62).TopRight(84, 84, x: -18, y: 34),
            rewardText = row.Text("", TextStyles.Quiet(18)).Wrapped().AutoSize(12).BottomRight(112, 46, x: -4, y: 8),
        });
    }

    internal void Init(GetAttackerLogResponseDTO.AttackerLogDTO attacker, GuildBossDialogRequest request)
    {
        // Has to come before profile is replaced, or the old model would stay subscribed and
        // undisposed.
        ReleaseProfile();
        userId = attacker.userId;
        profile = profiles.Create(userId);
        profile.OnArenaPlayerDetailsUpdated += ShowPlayer;
        // Shows what the new model holds already; the event repeats this when details are updated.
        ShowPlayer();
        // Without data or a sprite for the currency, the icon stays as it was.
        if (bosses.categoryData[request.category] is { battleCurrencyType: var currency }
            && BattleCurrencySpriteIcons.GetBattleCurrencySprite(currency) is { } icon)
            energyIcon.ShowIcon(icon);
        energyText.Text = attacker.totalEnergySpent.ToGameString();
        damageText.Text = GameConsts.GuildBoss.CompletionScreen.StringifyDamage(attacker.totalDamage);
        // An unknown boss or difficulty passes a null reward to the factory. A null chest hides
        // the button and gives the text that there is none yet.
        chest = chests.Make(bosses.bossesData[request.bossType]?.difficultyData[request.difficulty]?.GetRewardForDamage(attacker.totalDamage),
            request.bossType, request.factionGroup);
        rewardButton.Object.SetActive(chest is not null);
        rewardText.Text = chest?.DisplayNameLocalized ?? "Guilds.NoChestYet".Translate();
        if (chest?.ClosedSprite is { } sprite) rewardButton.Icon.ShowIcon(sprite);
        // A missing party becomes an empty one, and the dragon comes after the heroes.
        CharacterData?[] party = [.. attacker.party?.characters ?? [], attacker.party?.dragon];
        foreach (var (slotIndex, cell) in heroCells.Index())
        {
            // Nulls are skipped, so the row has no gaps: heroes A, null and B with dragon D fill
            // slots 0 to 2 with A, B and D, and slots 3 to 5 are hidden. Anything beyond the sixth
            // is not shown.
            var hero = party.Where(one => one is not null).ElementAtOrDefault(slotIndex);
            cell.Object.SetActive(hero is not null);
            if (hero is not null) cell.Show(characters.CreateCharacter(hero.baseId, hero.level, null, hero.rank, hero.ascensionLevel, shouldCacheStats: false));
        }
    }

    protected override void OnCreate()
    {
        // Attached once, since adding it in Init would open the profile several times on a reused
        // row. It reads userId at the click and so gets the attacker now shown.
        playerAvatarCell.OnSelected += avatar =>
        {
            // Disposes of the model from the previous click, so that the row holds at most one for
            // the screen.
            opened?.Dispose();
            opened = profiles.Create(userId);
            // Passes on the avatar and name that the row already shows.
            opened.SetupWithExistingData(avatar, playerName.Text);
            profileScreen.Show(opened, "Guild Boss Attack Log");
        };
        rewardButton.Clicked += () =>
        {
            if (chest is { } won) signals.TryFire(new ShowChanceRewardDialogSignal(won));
        };
    }

    protected override void OnDestroy()
    {
        ReleaseProfile();
        opened?.Dispose();
    }

    /// <summary>
    /// The field keeps the disposed model, so a caller has to replace it at once, as Init does, or
    /// be finished with the row, as OnDestroy is.
    /// </summary>
    void ReleaseProfile()
    {
        // Nothing to release on the first Init, or if the row is destroyed before it was ever
        // filled.
        if (profile is null) return;
        // Otherwise an update of the previous player could still redraw a row that now belongs to
        // another.
        profile.OnArenaPlayerDetailsUpdated -= ShowPlayer;
        profile.Dispose();
    }

    void ShowPlayer()
    {
        playerAvatarCell.Init(profile!.CharacterData);
        playerAvatarCell.SetPrestige(profile.Prestige);
        playerName.Says(profile.PlayerName);
        // Emptied if there is no role to display, since a reused row would keep the previous
        // member's.
        playerGuildRoleText.Text = profile.ShouldDisplayGuildRole ? profile.GuildRoleText : "";
    }
}
