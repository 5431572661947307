/*
 * Shows a faction's crest in a guide topic and opens the faction's tooltip on a click, with the
 * faction taken from the topic's metadata.
 */
using Engine;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Guides;

/// A topic with the crest of a faction. A click explains it.
public sealed class GuideTopicViewFactions(GuideTopicView.Parts parts) : GuideTopicView(parts)
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public static GuideTopicView Build(SceneObject root, float width) => root.Add(new GuideTopicViewFactions(Parts.Build(root, width)));

    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        Content.Object.Clear();
        // The metadata can hold other types. Anything but a faction, null included, is logged and
        // leaves the content empty, as it has been cleared already.
        if (guideTopic.metadata is not CharacterFaction faction)
        {
            VududuzLogger.LogReportedError($"GuideTopicViewFactions: metadata is not a CharacterFaction, got: {guideTopic.metadata}");
            return;
        }
        var info = new CharacterFactionInfo(faction);
        // The book sprite is preferred, then the ordinary one, then a plain banner.
        var crest = Content.Icon(info.bookSprite ?? info.sprite ?? "banner", 110);
        crest.Clickable().Clicked += () => tooltips.ShowTooltipForCharacterFaction(faction, crest.Picture, crest.Object);
    }
}
