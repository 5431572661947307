using Engine;
using Engine.Typography;
using Game.Battles.Board.Items;
using Game.Characters;

namespace Game.Battles.Board.Overlay;

/// The icons of a character's statuses. If there are too many, the last slot shows the number of the others.
public sealed class StatusRow : Component
{
    public required BattleCharacterUIStatusItem[] statusItems { get; init; }
    public required Label extraStatusesText { get; init; }

    public void Show(ICharacter character)
    {
        var count = 0;
        foreach (var status in character.ContextData.CharacterStatuses)
            if (!status.BaseData.IsTechnicalStatus && count++ < statusItems.Length) statusItems[count - 1].Init(status.BaseData, status.DurationLeft);
        var shown = count > statusItems.Length ? statusItems.Length - 1 : count;
        for (var i = 0; i < statusItems.Length; i++) statusItems[i].Object.SetActive(i < shown);
        extraStatusesText.Text = count > shown ? $"+{count - shown}" : "";
    }
}
