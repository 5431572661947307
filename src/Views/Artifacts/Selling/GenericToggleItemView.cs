/*
 * Draws one filter option as a button with an icon and a text, and reports when the player
 * switches it. A click on the button turns the toggle, whose change is passed on through
 * OnToggleChanged, while Init sets the state quietly so that a refresh isn't taken for a choice.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Artifacts.Selling;

/// A toggle of the filter for selling artifacts automatically: artifacts with this property are kept. Grey if they can't be won in this battle.
public sealed class GenericToggleItemView : Component
{
    public event Action<bool>? OnToggleChanged;

    public required SpriteGraphic background { get; init; }
    public required Toggle toggle { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label text { get; init; }

    /// <summary>
    /// The icon is 16 smaller than the toggle but at most 44: 34 for a height of 50, and 44 for 60.
    /// </summary>
    public static GenericToggleItemView Build(ISceneElement parent, float width, float height)
    {
        var background = parent.Child("ToggleItem").Add(new SpriteGraphic()).Center(width, height);
        var row = background.Child("Words").Add(new Engine.Layout.Row { Spacing = 5, FitsContent = true }).Center(0, 1).Shrinks(margin: 7);
        return background.Object.Add(new GenericToggleItemView
        {
            background = background,
            button = background.Clickable(),
            toggle = background.Object.Add(new Toggle()),
            icon = row.Icon("star", Math.Min(height - 16, 44)),
            text = row.Text("", TextStyles.Bright(21)),
        });
    }

    /// <summary>
    /// A null sign hides the icon, and empty words hide the label, so that the row closes up around
    /// what is left.
    /// </summary>
    public void Init(string? sign, string words, bool isSelected, bool isEnabled)
    {
        if (icon.Object.SetActiveState(sign is not null)) icon.ShowIcon(sign!);
        text.Text = words;
        text.Object.SetActive(words != "");
        toggle.SetQuietly(isSelected);
        // Drawn after the toggle is set, because a selected but disabled option must look
        // unselected, which the toggle's own handler doesn't consider.
        background.Show(new FilterButtonBackground(isSelected && isEnabled));
        background.Grey(!isEnabled);
        button.Interactable = isEnabled;
    }

    protected override void OnCreate()
    {
        toggle.Shown += isOn => background.Show(new FilterButtonBackground(isOn));
        toggle.Changed += isOn => OnToggleChanged?.Invoke(isOn);
        button.Clicked += toggle.Turn;
    }
}
