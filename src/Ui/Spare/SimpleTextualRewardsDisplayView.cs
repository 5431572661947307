using Engine;
using Engine.Drawing;
using Engine.Typography;

namespace Game.Spare;

/// A short text about a reward, with an icon. Hidden if the text is empty.
public sealed class SimpleTextualRewardsDisplayView : Component
{
    public required Label text { get; init; }
    public required SpriteGraphic image { get; init; }
    public required StaticSprite defaultSprite { get; init; }

    public ISceneElement TooltipAnchor => this;

    public void Init(string newText, StaticSprite? sprite = null)
    {
        Object.SetActive(newText != "");
        text.Text = newText;
        image.Show(sprite ?? defaultSprite);
    }
}
