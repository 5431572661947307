/*
 * Draws a lit or unlit button with a text and an optional picture. Create builds the parts once,
 * and InitWithSprite can be called again whenever the button has to show something else, so it
 * sets each part anew.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Heroes.Lists;

/// An option of a filter, or the button that opens the filter's menu. Highlighted while it is active.
public sealed class AllHeroesFilterSelectionButton : Component
{
    /// <summary>
    /// The picture's left margin of 10 plus its size of 38.
    /// </summary>
    const float IconRoom = 48;

    public required Button button { get; init; }
    public required SpriteGraphic background { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label text { get; init; }

    public bool Interactable
    {
        get => button.Interactable;
        // Sets the button's state and greys the background with its opposite in one step, so the
        // two agree.
        set => background.Grey(!(button.Interactable = value));
    }

    public static AllHeroesFilterSelectionButton Create(SceneObject root)
    {
        var background = root.Add(new SpriteGraphic());
        return root.Add(new AllHeroesFilterSelectionButton
        {
            background = background,
            button = background.Clickable(),
            icon = background.Icon("star", 38).Left(x: 10),
            text = background.Text("", TextStyles.Bright(23)).Wrapped().AutoSize(14),
        });
    }

    public void InitWithSprite(string words, StaticSprite? sprite, bool isLit)
    {
        background.Show(new FilterButtonBackground(isLit));
        // Removes the picture of the previous option, as buttons are reused.
        icon.Clear();
        if (icon.Object.SetActiveState(sprite is not null)) icon.Show(sprite!);
        var taken = sprite is null ? 0 : IconRoom - 4;
        // With a picture, taken is 44: the text is inset by 31 on both sides and then moved right
        // by 22, which leaves 53 on the left and 9 on the right. Without one it is centred with 9
        // on both sides.
        text.Says(words).Aligned(sprite is null ? Align.Middle : Align.Start).Fill(sides: 9 + taken / 2, ends: 3).Move(x: taken / 2);
    }
}
