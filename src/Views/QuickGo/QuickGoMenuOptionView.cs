/*
 * Lays out one row of the quick menu and fills it from an option. Build creates the parts with
 * blank or placeholder content, and Init sets whatever depends on the option, so the same row can
 * be filled again. The click handler is attached in OnCreate and runs the option that the latest
 * Init stored.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.QuickGo;

/// A destination in the menu for quick navigation. Locked destinations can't be selected.
public sealed class QuickGoMenuOptionView : Component
{
    public const float Height = 96;

    /// <summary>
    /// Null until the first Init; a click before that does nothing.
    /// </summary>
    QuickGoMenuOption? data;

    public required SpriteGraphic background { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required SpriteGraphic padlock { get; init; }
    public required Label title { get; init; }
    public required ActionButton goButton { get; init; }

    internal static QuickGoMenuOptionView Build(SceneObject root)
    {
        var row = root.DockTop(Height).ListRow(Height).Fill();
        return root.Add(new QuickGoMenuOptionView
        {
            background = row,
            padlock = row.Icon("lock", 52).Right(52, 52, x: -40).Hidden(),
            icon = row.Icon("home", 68).Left(68, 68, x: 16),
            title = row.Text("", TextStyles.Strong(27)).Aligned(Align.Start).Wrapped().AutoSize(18).Left(308, 70, x: 98),
            goButton = row.ActionButton("General.Go", Palette.Blue, textSize: 30).Right(124, 66, x: -14, y: 2),
        });
    }

    /// <summary>
    /// A locked row shows the padlock in place of the go button. Hiding that button is what keeps
    /// the option from being run.
    /// </summary>
    public void Init(QuickGoMenuOption option, bool isLocked = false)
    {
        data = option;
        background.Show(new RowBackground(isLocked ? RowState.Locked : RowState.Open));
        title.Style = isLocked ? TextStyles.Bright(27) : TextStyles.Strong(27);
        padlock.Object.SetActive(isLocked);
        goButton.Object.SetActive(!isLocked);
        // Set in both directions, so a row that is filled again doesn't keep the picture of its
        // former option.
        icon.Object.SetActive(option.Icon is not null);
        if (option.Icon is { } picture) icon.Show(picture);
        title.Says(option.Text).Rich();
    }

    /// <summary>
    /// Attached here and not in Init, where each refill would add another handler and one click
    /// would run the option several times.
    /// </summary>
    protected override void OnCreate() => goButton.Clicked += () => data?.ExecuteOption();
}
