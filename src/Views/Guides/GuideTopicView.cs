/*
 * Keeps the heading, description and content of a guide topic in step with one collapsed state.
 * Parts.Build creates the widgets, which a subclass passes to its constructor; LoadTopic then
 * fills in the texts, and subclasses put their own widgets into Content. Loading, clicking the
 * heading and enabling all end in RefreshUI, which works out what is visible from isContentActive,
 * isAlwaysExpanded and the two texts.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Widgets.Links;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Guides;

/// A topic of a guide: a heading that collapses it, a description, and content that depends on its type.
public class GuideTopicView(GuideTopicView.Parts parts) : Component
{
    [Inject] readonly IColorsLibrary colors = null!;
    bool isAlwaysExpanded, isContentActive = true;

    public sealed record Parts(Button TopicButton, Label TopicText, SpriteGraphic ArrowIcon, Label DescriptionText, Column Content)
    {
        /// Creates the parts that all topics of a guide have in common: title, arrow, description and a column for further content. Guides give the player
        /// advice, for example about an enemy.
        public static Parts Build(SceneObject root, float width)
        {
            // The column stacks the heading, description and content. The last two start with
            // height 0, as their size depends on what is loaded.
            root.Top(width, 0).Add(new Column { Spacing = 6 });
            var header = root.Child("Header").Add(new TouchArea()).Top(width, 46);
            var description = root.Text("", TextStyles.Body(21)).Rich().Wrapped().Aligned(Align.Start, Align.Start).Top(width - 20, 0);
            description.Object.Add(new ClickableRichTextLinks { targetText = description, clickableObject = description.Touchable(new ClickableObject()) });
            return new(header.Clickable(),
                header.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).Left(width - 60, 46, x: 10),
                header.Icon("arrow", 28).Center(x: width / 2 - 26),
                description,
                root.Column(spacing: 8).Top(width, 0));
        }
    }

    protected Column Content => parts.Content;

    public virtual void LoadTopic(GuideTopicDataObject guideTopic)
    {
        isAlwaysExpanded = guideTopic.isAlwaysExpanded;
        parts.TopicText.Text = guideTopic.Name;
        var description = parts.DescriptionText.Says(TooltipCardBuilder.OnParchment(colors, guideTopic.TopicDescription)).Rich();
        // The text wraps, so its height is measured at the label's present width, with 8 added.
        // This has to follow the new text, or the old height would remain.
        description.Top(height: description.Measure(description.Object.Size.X).Y + 8);
        RefreshUI();
    }

    protected override void OnCreate() => parts.TopicButton.Clicked += () =>
    {
        isContentActive = !isContentActive;
        RefreshUI();
    };

    protected override void OnEnable()
    {
        // A collapsed topic opens again whenever it is enabled.
        isContentActive = true;
        RefreshUI();
    }

    void RefreshUI()
    {
        parts.Content.Object.SetActive(isContentActive);
        parts.DescriptionText.Object.SetActive(isContentActive && parts.DescriptionText.Text != "");
        // The heading goes away just for an always expanded topic without a name. A collapsible
        // one keeps it even when nameless, since it is what the player clicks to open the topic.
        parts.TopicButton.Object.SetActive(!isAlwaysExpanded || parts.TopicText.Text != "");
        parts.TopicButton.Interactable = !isAlwaysExpanded;
        parts.ArrowIcon.Rotated(isContentActive ? -90 : 90).Object.SetActive(!isAlwaysExpanded);
    }
}
