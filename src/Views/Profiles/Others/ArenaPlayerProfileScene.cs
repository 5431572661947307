using Engine;
using Engine.Building;
using Engine.Layout;
using Game.Kit;

namespace Game.Profiles.Others;

public static class ArenaPlayerProfileScene
{
    public const string Name = "ArenaPlayerProfileScene";
    const float Width = 640, Inside = 572, Shield = 232, ShieldHeight = Shield * 127 / 115;

    /// By ArenaPlayerProfileViewModel.StatType.
    static readonly string[] icons = ["xp-player", "clock", "army", "dragon-egg-featured", "attack", "league-gold", "trophy"];

    [Scene(Name)]
    public static ArenaPlayerProfileView Build(SceneObject root)
    {
        var veil = root.Fill().Veil().Touchable();
        var sheet = root.Child("Profile").Add(new Column { Spacing = 12, Padding = new(Top: 62, Bottom: 36) }).Center(Width, 0, y: -(ShieldHeight - 60) / 2).Pops();
        sheet.Frame().Solid().Free().Fill();
        var shield = sheet.PlayerAvatar(AvatarShape.Shield, Shield).Free().Top(y: 60 - ShieldHeight);
        var name = sheet.Text("", Letters.Title(52) with { Color = Palette.Reading, OutlineWidth = 0, Drop = 0 }).AutoSize(26).Top(Inside - 40, 66);
        var guild = sheet.Text("", Letters.Strong(27)).AutoSize(18).Top(Inside, 36);
        var simulated = sheet.Text("PlayerProfile.Simulated", Letters.Quiet(22)).AutoSize(16).Top(Inside, 30).Hidden();
        var figures = sheet.Column(spacing: 7).Top(Inside, 0);
        var actions = sheet.Row(spacing: 12).Top(Inside, 88);
        return root.Add(new ArenaPlayerProfileView
        {
            background = veil,
            closeButton = sheet.CloseButton().Free(),
            playerAvatarCell = shield,
            playerNameText = name,
            guildNameText = guild,
            simulatedText = simulated,
            rows = [.. icons.Select(_ => ArenaPlayerProfileListItem.Build(figures, Inside))],
            playerStatIcons = icons,
            reportButton = sheet.IconButton("alert", Palette.Slate, iconSize: 38).Free().TopLeft(58, 58, x: 26, y: 26),
            negativeButton = Deed(actions, "Negative", Palette.Red),
            positiveButton = Deed(actions, "Positive", Palette.Green),
            inviteToGuildButton = Deed(actions, "Invite", Palette.Green),
            muteButton = Deed(actions, "Mute", Palette.Red),
            actionButtonsContainer = actions.Object,
        });
    }

    static ActionButton Deed(Row row, string name, Game.Art.Tone tone)
    {
        var button = row.ActionButton("", tone, textSize: 30).Center(0, 88).Grows();
        button.Object.Name = name;
        return button;
    }
}
