using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Timers;

namespace Game.CloudSaves;

/// Creates the buttons that connect the save to an account.
public static class CloudConnectionButtonElements
{
    public const float RowHeight = 153;

    extension(ISceneElement parent)
    {
        /// Creates the start menu's button with which the player signs in to an existing account and loads its save.
        public ConnectButtonView ConnectButton()
        {
            var button = parent.ActionButton("Cloud.Connect", Palette.Blue, textSize: 30);
            return button.Object.Add(new ConnectButtonView { button = button });
        }

        /// Creates the row in the player's profile that shows the state of the cloud save and allows linking an account.
        public ProfileCloudSectionView CloudRow()
        {
            var row = parent.ListRow(RowHeight);
            row.Icon("cloud", 69).Left(x: 13);
            var lines = row.Child("Lines").Fill(sides: 141, ends: 0).Move(x: -46);
            return row.Object.Add(new ProfileCloudSectionView
            {
                title = lines.Text("", TextStyles.Strong(25)).Aligned(Align.Start).AutoSize(15).DockTop(34).Move(y: -9),
                description = lines.Text("", TextStyles.Quiet(18)).Aligned(Align.Start).Wrapped().AutoSize(13).DockTop(44).Move(y: -42),
                lastCloudSave = lines.Text("", TextStyles.Body(19)).Aligned(Align.Start).AutoSize(14).DockTop(26).Move(y: -88).ShowTimeAgo("Cloud.Saved"),
                connectionStateLabel = lines.Text("", TextStyles.Body(19)).Aligned(Align.Start).AutoSize(14).DockTop(26).Move(y: -114),
                connectButton = row.ActionButton("Cloud.Connect", Palette.Blue, textSize: 26).Right(165, 64, x: -13, y: 2),
            });
        }
    }
}
