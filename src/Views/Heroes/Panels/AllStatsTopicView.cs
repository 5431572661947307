using Engine;
using Game.Characters;
using Game.Guides;
using static Game.Characters.CharacterStatType;

namespace Game.Heroes.Panels;

/// A guide topic with all stats of a character: the base value and, if there are any bonuses, the bonus and the total.
public sealed class AllStatsTopicView(GuideTopicView.Parts parts, AllStatsTopicViewListItem[] statItems) : GuideTopicView(parts)
{
    static readonly CharacterStatType[] stats =
        [MaxHealth, Attack, Defense, Pierce, CriticalRate, CriticalDamage, BlockRate, BlockDamage, ShieldEfficiency, MovementRange, SkillRange];

    public static GuideTopicView Build(SceneObject root, float width)
    {
        var parts = Parts.Build(root, width);
        return root.Add(new AllStatsTopicView(parts, [.. stats.Select(stat => AllStatsTopicViewListItem.Build(parts.Content, stat))]));
    }

    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        foreach (var item in statItems) item.Init(guideTopic.character!);
        var hasAnyBonus = statItems.Any(item => item.HasBonus);
        foreach (var item in statItems) item.SetBonusState(hasAnyBonus);
    }
}
