/*
 * Lays out the guild profile dialog and returns the GuildProfile component that holds its parts.
 * Build is registered under Name, the same name that GuildProfileUIController passes to its base
 * class. From top to bottom the dialog has the info panel with the flag in its corner, the member
 * list, and the buttons.
 */
using Engine;
using Engine.Building;
using Game.Guilds.Members;
using Game.Guilds.Regions;
using Game.Kit;

namespace Game.Guilds.Profile;

public static class GuildProfileScene
{
    public const string Name = "GuildProfileScene";
    const float Width = 672, Height = 1030, InnerWidth = 620;

    [SceneBuilder(Name)]
    public static GuildProfile Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Room").Fill(sides: 10, ends: 40).Child("Place")
            .Center(Width, Height + 60).Shrinks().Dialog("LiveEvents.Guild.Tab.Guild", Width, Height);
        var panel = dialog.Child("Panel").Top(InnerWidth, GuildDetailedInfoPanel.Height, y: 74);
        // The three action buttons share one place, so the view has to hide those that don't
        // apply. They end 28 + 92 = 120 above the bottom; the list stops at 138.
        return root.Add(new GuildProfile
        {
            background = backdrop,
            guildInfoPanel = GuildDetailedInfoPanel.Build(panel),
            guildFlag = panel.GuildFlag(66).TopRight(x: -8, y: 4),
            guildMemberList = GuildMemberList.Build(dialog.SunkField().FullHeight(InnerWidth, top: 74 + GuildDetailedInfoPanel.Height + 10, bottom: 138)),
            joinButton = dialog.ActionButton("Guilds.JoinGuild", Palette.Green, textSize: 34).AsDefault().Bottom(380, 92, y: 28),
            requestInviteButton = dialog.ActionButton("Guilds.AskToJoin", Palette.Green, textSize: 34).AsDefault().Bottom(380, 92, y: 28),
            okButton = dialog.ActionButton("General.Ok", Palette.Blue, textSize: 34).Bottom(380, 92, y: 28),
            closeButton = dialog.CloseButton(),
        });
    }
}
