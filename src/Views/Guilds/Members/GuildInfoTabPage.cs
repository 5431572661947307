/*
 * Builds the tab with the guild's facts, description, requests and members, and decides when the
 * tab has a badge. Build only lays out the parts and hands them to GuildMembersProfile, which
 * works with them from then on. The badge depends on the join requests: when their manager reports
 * an update, Changed is raised, and whoever listens asks ShouldShowNotification again. Initialize
 * must run before such updates are heard.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Guilds.Profile;
using Game.Guilds.Regions;
using Game.Kit;
using Game.QuickGo;
using Game.Widgets.Badges;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds.Members;

/// The tab with the guild's profile and its members.
sealed class GuildInfoTabPage(IGuildJoinRequestsManager requests) : SignalListenerBase, IGuildTabPage
{
    /// <summary>
    /// Both heights also set the margins of the member list, which keeps a gap of 4 to the header
    /// and the footer.
    /// </summary>
    const float HeadHeight = 150, FootHeight = 80;

    public event Action? Changed;

    public GuildScreenTab Tab => GuildScreenTab.Info;

    public Component Build(SceneObject container)
    {
        var header = container.Child("Head").DockTop(HeadHeight);
        var footer = container.Child("Foot").DockBottom(FootHeight);
        var requestsButton = header.ActionButton("Guilds.Requests", Palette.Green, textSize: 27).TopRight(196, 68, x: -8, y: 74);
        // The description scrolls inside 430 by 74, so a long text can't run into the member list.
        var description = header.Viewport().TopLeft(430, 74, x: 14, y: 70).Column(spacing: 0).Scrolls();
        // The description and the text for a missing one take the same place in the header, so
        // only one of them should be visible at a time. In the footer, the leave button covers 8
        // to 172 from the right and the recruit button 180 to 450.
        return container.Add(new GuildMembersProfile
        {
            guildInfoPanel = header.Add(new GuildDetailedInfoPanel
            {
                membersText = GuildDetailedInfoPanel.Fact(header, x: 14, y: 10, "people"),
                typeText = GuildDetailedInfoPanel.Fact(header, x: 146, y: 10, "lock", out var typeIcon),
                typeIcon = typeIcon,
                requiredPowerText = GuildDetailedInfoPanel.Fact(header, x: 324, y: 10, "attack"),
                descriptionText = description.Text("", TextStyles.Body(21)).Wrapped().Aligned(Align.Start, Align.Start).Top(430),
                noDescriptionText = header.Text("Guilds.NoDescription", TextStyles.Quiet(21))
                    .Wrapped().Aligned(Align.Start, Align.Start).TopLeft(430, 74, x: 14, y: 70),
            }),
            guildFlag = header.GuildFlag(60).TopRight(x: -88, y: 12),
            editButton = header.IconButton("edit", Palette.Slate, iconSize: 38).TopRight(66, 62, x: -8, y: 4),
            requestsButton = requestsButton,
            requestsNotification = requestsButton.Badges(),
            guildMemberList = GuildMemberList.Build(container.SunkField().Fill(sides: 0, top: HeadHeight + 4, bottom: FootHeight + 4)),
            inactivityWarningLabel = footer.Text("", TextStyles.Quiet(20)).Wrapped().Aligned(Align.Start).AutoSize(14).Left(168, 70, x: 14),
            recruitButton = footer.ActionButton("Guilds.RecruitToGuild", Palette.Blue, textSize: 25).Right(270, 66, x: -180),
            leaveButton = footer.ActionButton("Guilds.LeaveGuild", Palette.Red, textSize: 25).Right(164, 66, x: -8),
        });
    }

    /// <summary>
    /// Reads the manager's current requests and keeps no count of its own. With 0 requests the
    /// badge is hidden, though the type is still given.
    /// </summary>
    public (bool isShown, NotificationType type) ShouldShowNotification() => (requests.JoinRequests.Count > 0, NotificationType.Exclamation);

    /// <summary>
    /// Passes the subscription together with its removal, so the two must name the same event and
    /// handler.
    /// </summary>
    public override void Initialize() => listening.To(() => requests.OnJoinRequestsUpdated += NotifyChanged,
        () => requests.OnJoinRequestsUpdated -= NotifyChanged);

    void NotifyChanged() => Changed?.Invoke();
}
