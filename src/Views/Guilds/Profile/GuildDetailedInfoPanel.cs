/*
 * Lays out and fills the panel of public guild facts that both the own guild's page and the guild
 * profile use. Build creates the labels, and DisplayGuild overwrites them, so it can be called
 * again whenever the data change. Negative numbers are shown as blank text, and an empty
 * description as a placeholder.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Guilds.Banners;
using Game.Guilds.List;
using Game.Kit;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Guilds.Profile;

/// A panel with the public data of a guild, such as its description, its number of members and the power that is required to join.
public sealed class GuildDetailedInfoPanel : Component
{
    /// <summary>
    /// The facts start at y 158 and are 52 high, so they end at 210 and leave 22 below them.
    /// </summary>
    public const float Height = 232;

    /// The guild's banner. Null if the screen already shows banner and name elsewhere.
    public GuildBanner? banner { get; init; }
    public Label? nameText { get; init; }

    public required Label descriptionText { get; init; }
    public required Label noDescriptionText { get; init; }
    public required Label membersText { get; init; }
    public required SpriteGraphic typeIcon { get; init; }
    public required Label typeText { get; init; }
    public required Label requiredPowerText { get; init; }

    /// Creates the panel with a guild's data, with room for a flag in the upper right corner.
    public static GuildDetailedInfoPanel Build(SceneObject root)
    {
        // Longer descriptions scroll inside this area of 452 by 92, which keeps them clear of the
        // facts below.
        var description = root.Viewport().TopLeft(452, 92, x: 158, y: 54).Column(spacing: 0).Scrolls();
        return root.Add(new GuildDetailedInfoPanel
        {
            banner = root.GuildBanner(130).TopLeft(x: 14, y: 12),
            nameText = root.Text("", TextStyles.Strong(29)).Aligned(Align.Start).AutoSize(17).TopLeft(372, 44, x: 158, y: 8),
            descriptionText = description.Text("", TextStyles.Body(21)).Wrapped().Aligned(Align.Start, Align.Start).Top(452),
            noDescriptionText = root.Text("Guilds.NoDescription", TextStyles.Quiet(21))
                .Wrapped().Aligned(Align.Start, Align.Start).TopLeft(452, 92, x: 158, y: 54),
            membersText = Fact(root, x: 158, y: 158, "people"),
            typeText = Fact(root, x: 291, y: 158, "lock", out var typeIcon),
            typeIcon = typeIcon,
            requiredPowerText = Fact(root, x: 464, y: 158, "attack"),
        });
    }

    public void DisplayGuild(GuildItemData guild)
    {
        banner?.DisplayBanner(guild.banner);
        // The placeholder lies in the same place as the description, so the two conditions are
        // exact opposites and one of the two is visible.
        noDescriptionText.Object.SetActive(string.IsNullOrEmpty(guild.description));
        descriptionText.Object.SetActive(!string.IsNullOrEmpty(guild.description));
        descriptionText.Says(guild.description ?? "");
        nameText?.Says(GuildDisplayFormatter.FormatNameWithTag(guild.displayName, guild.tag));
        membersText.Text = guild.memberCount < 0 ? "" : GuildListItem.MembersText(guild.memberCount);
        // A negative join type gives blank text, but the icon below is still the lock, since
        // anything other than Open gets it.
        typeText.Text = guild.joinType < 0 ? "" : guild.joinType.ToDisplayString() ?? "";
        typeIcon.ShowIcon(guild.joinType == GuildJoinType.Open ? "unlock" : "lock");
        requiredPowerText.Text = guild.requiredPower < 0 ? "" : guild.requiredPower.ToGameString(From10K);
    }

    /// <summary>
    /// For facts whose icon stays the same, so that the caller doesn't need the picture.
    /// </summary>
    internal static Label Fact(ISceneElement root, float x, float y, string icon) => Fact(root, x, y, icon, out _);

    /// <summary>
    /// Also returns the icon, which DisplayGuild needs to switch between the two locks. The text
    /// begins at 46, beside the icon of 40, and its width of 102 fills the 148 of the fact.
    /// </summary>
    internal static Label Fact(ISceneElement root, float x, float y, string icon, out SpriteGraphic picture)
    {
        var fact = root.Child("Fact").TopLeft(148, 52, x, y);
        picture = fact.Icon(icon, 40).Left();
        return fact.Text("", TextStyles.Strong(23)).Aligned(Align.Start).AutoSize(14).Left(102, 50, x: 46);
    }
}
