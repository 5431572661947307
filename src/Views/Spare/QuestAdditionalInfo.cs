/*
 * Lays out four places in a row, each with an icon and a number, and fills them with a quest's
 * army strength and its rewards. LoadAdditionalInfo can be called again for another quest, as it
 * starts by hiding the three reward places.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Infrastructure.Formatting;

namespace Game.Spare;

/// The required army strength and the rewards of a story quest.
public sealed class QuestAdditionalInfo : Component
{
    const float Height = 44;

    public required Label ArmyStrength { get; init; }

    public required Label Gold { get; init; }
    public required Label Diamonds { get; init; }
    public required Label XP { get; init; }

    public static QuestAdditionalInfo Build(ISceneElement parent)
    {
        // Four places of 124 and three gaps of 12 take 532 of the 539 available.
        var row = parent.Row(spacing: 12).Center(539, Height);
        return row.Object.Add(new QuestAdditionalInfo
        {
            ArmyStrength = Amount("attack"),
            Gold = Amount("gold"),
            Diamonds = Amount("diamond"),
            XP = Amount("xp-player")
        });

        Label Amount(string icon)
        {
            // The label is a child of this place, so its Object.Parent covers the icon too. The
            // icon takes 44, and the label starts at 50 and is 74 wide, which adds up to 124.
            var place = row.Child(icon).Center(124, Height);
            place.Icon(icon, Height).Left(Height, Height);
            return place.Text("", TextStyles.Bright(25)).Aligned(Align.Start).AutoSize(15).Left(74, Height, x: 50);
        }
    }

    public void LoadAdditionalInfo(int armyStrength, IEnumerable<PlayerReward> rewards)
    {
        ArmyStrength.Text = armyStrength.ToGameString();
        // The loop below only shows places. Without this, a quest that gives just XP would keep
        // the gold amount of the quest before.
        foreach (var prize in (ReadOnlySpan<Label>)[Gold, Diamonds, XP]) prize.Object.Parent!.SetActive(false);
        foreach (var reward in rewards)
        {
            var prize = reward.rewardType switch { RewardType.xp => XP, RewardType.diamond => Diamonds, _ => Gold };
            prize.Text = reward.amount.ToGameString();
            prize.Object.Parent!.SetActive(true);
        }
    }
}
