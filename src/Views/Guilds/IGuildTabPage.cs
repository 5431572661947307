using Engine;
using Game.QuickGo;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds;

/// What one tab of the player's own guild shows. Whoever builds one binds it with the kingdom, and the guild's page gets that tab.
public interface IGuildTabPage
{
    /// The badge on its tongue may be another now.
    event Action? Changed;

    GuildTab Tab { get; }

    /// Fills its room in the parchment, below the tongues and above the castle wall. What is built is on only while its tab is chosen.
    Component Build(SceneObject room);

    /// Each time its tab is chosen, with what the player may have come for.
    void Open(ActiveGuildScreenState state) { }

    (bool isShown, NotificationType type) ShouldShowNotification() => default;
}
