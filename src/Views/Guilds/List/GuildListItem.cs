/*
 * Lays out and fills one row of the guild list. Build makes the row with empty texts, and
 * DisplayGuild fills it, as often as the row is used for another guild. The click handler and
 * ShowJoinState read displayedGuild when they run, so they follow the guild that was shown last
 * and do nothing before the first one. The row passes a clicked guild to OnActionButtonTapped and
 * leaves it to the list to open the profile.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Guilds.Banners;
using Game.Guilds.Joining;
using Game.Guilds.Regions;
using Game.Kit;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Guilds.List;

/// A guild in the list. A click opens its profile.
public sealed class GuildListItem : Component
{
    public const float Height = 132;

    [Inject] readonly GuildJoinRequestStore joinRequests = null!;

    public required Label nameText { get; init; }
    public required Label powerText { get; init; }
    public required SceneObject powerContainer { get; init; }
    public required Label membersText { get; init; }
    public required Label typeText { get; init; }
    public required Label difficultyText { get; init; }
    public required GuildBanner guildBanner { get; init; }
    public required GuildFlag guildFlag { get; init; }
    public required Engine.Input.Button actionButton { get; init; }

    public GuildItemData? displayedGuild { get; private set; }
    /// <summary>
    /// Set by the list when it fills the row. While it is null, a click does nothing.
    /// </summary>
    public Action<GuildItemData>? OnActionButtonTapped { get; set; }

    public static string MembersText(int memberCount) => $"{memberCount}/{GameConsts.Guilds.MAX_GUILD_MEMBERS}";

    public static GuildListItem Build(SceneObject root)
    {
        var row = root.DockTop(Height).ListRow(Height).Fill(sides: 12, ends: 0);
        // Power shares the line at y 56 with the members, who take x 116 to 266. It takes 356 to
        // 526, where the name above ends too.
        var power = row.Child("Power").TopLeft(170, 34, x: 356, y: 56);
        power.Icon("attack", 34).Left();
        var members = row.Child("Members").TopLeft(150, 34, x: 116, y: 56);
        members.Icon("people", 36).Left();
        return root.Add(new GuildListItem
        {
            actionButton = row.Clickable(),
            guildBanner = row.GuildBanner(78).Left(x: 18),
            nameText = row.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).TopLeft(410, 40, x: 116, y: 12),
            membersText = members.Text("", TextStyles.Strong(24)).Aligned(Align.Start).Left(106, 34, x: 44),
            powerContainer = power,
            powerText = power.Text("", TextStyles.Strong(24)).Aligned(Align.Start).Left(130, 34, x: 40),
            typeText = row.Text("", TextStyles.Quiet(21)).Aligned(Align.Start).AutoSize(15).TopLeft(220, 30, x: 118, y: 92),
            difficultyText = row.Text("", TextStyles.Quiet(21)).Aligned(Align.Start).AutoSize(15).TopLeft(180, 30, x: 358, y: 92),
            guildFlag = row.GuildFlag(60).Right(x: -20),
        });
    }

    public void DisplayGuild(GuildItemData guild)
    {
        // Must come before ShowJoinState, which reads this property instead of taking the guild as
        // an argument.
        displayedGuild = guild;
        // A guild that requires no power hides the whole container with its icon. The label is
        // then not written and keeps its former text out of sight.
        if (powerContainer.SetActiveState(guild.requiredPower > 0)) powerText.Text = guild.requiredPower.ToGameString(From10K);
        nameText.Says(GuildDisplayFormatter.FormatNameWithTag(guild.displayName, guild.tag));
        membersText.Text = MembersText(guild.memberCount);
        ShowJoinState();
        difficultyText.Text = guild.difficulty.Translate();
        guildBanner.DisplayBanner(guild.banner);
        guildFlag.LoadFlag(guild.RegionId);
    }

    /// <summary>
    /// Listens only while the row is on. DisplayGuild reads the store itself, so a row that is
    /// filled again shows changes it didn't hear of.
    /// </summary>
    protected override void OnEnable() => ListenWhileOn(() => joinRequests.Changed += ShowJoinState, () => joinRequests.Changed -= ShowJoinState);

    protected override void OnCreate() => actionButton.Clicked += () =>
    {
        if (displayedGuild is { } guild) OnActionButtonTapped?.Invoke(guild);
    };

    /// Shows who can join the guild, or that the player has already asked to join.
    void ShowJoinState()
    {
        // A request that the player has sent takes precedence over the join type. A type without a
        // display text leaves the label empty.
        if (displayedGuild is { } guild) typeText.Text = joinRequests.Contains(guild.guildId) ? "Guilds.Applied".Translate()
            : guild.joinType.ToDisplayString() ?? "";
    }
}
