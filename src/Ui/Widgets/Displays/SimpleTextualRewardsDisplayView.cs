using Engine;
using Engine.Drawing;
using Engine.Typography;

namespace Game.Widgets.Displays;

/// A few words with a picture. Without words, nothing.
public sealed class SimpleTextualRewardsDisplayView : Component
{
    public required Label text { get; init; }
    public required SpriteGraphic image { get; init; }
    public required StaticSprite defaultSprite { get; init; }

    /// Where its explanation appears.
    public ISceneElement TooltipAnchor => this;

    public void Init(string newText, StaticSprite? sprite = null)
    {
        Object.SetActive(newText != "");
        text.Text = newText;
        image.Show(sprite ?? defaultSprite);
    }
}
