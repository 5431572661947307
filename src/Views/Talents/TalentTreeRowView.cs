/*
 * Displays one tier of the tree. Build creates the number, the ring and as many slots as the
 * largest tier can have; LoadRow then shows those the tier needs and centers them. It can be
 * called again whenever the talents change, since it sets each of these parts anew.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Characters.Talents;
using Game.Kit;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Talents;

/// A tier of the talent tree: its number, its talents, and a ring if it is the current one.
public sealed class TalentTreeRowView : Component
{
    public const float Height = 150;

    /// <summary>
    /// Distance between the centers of neighbouring slots.
    /// </summary>
    const float Step = 148;

    public required SpriteGraphic tierDisc { get; init; }
    public required SpriteGraphic selectedRowHighlight { get; init; }
    public required Label selectedRowText { get; init; }
    public required TalentTreeSlotView[] Slots { get; init; }

    public static TalentTreeRowView Build(ISceneElement parent, int tier)
    {
        var row = parent.Child($"Tier{tier + 1}").Center(720, Height);
        var ring = row.Paint(new TalentTierFramePicture(IsReady: false)).Center(620, 138, x: 34);
        var disc = row.Child("Number").Add(new SpriteGraphic()).Left(54, 54, x: 14);
        disc.Text($"{tier + 1}", TextStyles.Bright(25)).Fill();
        return row.Add(new TalentTreeRowView
        {
            tierDisc = disc,
            selectedRowHighlight = ring,
            Slots = [.. Enumerable.Range(0, TalentTreesDataObject.MostOptions)
                .Select(_ => TalentTreeSlotView.Build(row, TalentTreeSlotView.TalentTreeSlotViewMode.Tree))],
            selectedRowText = ring.Plate("").Bottom(230, 30, y: -17).Text("", TextStyles.Bright(20)).AutoSize(13).Fill(sides: 8, ends: 0),
        });
    }

    /// <summary>
    /// Tier counts from zero, while the disc made in Build shows it plus one. The caller decides
    /// isReady, which turns the ring and the current tier's disc green.
    /// </summary>
    public void LoadRow(HeroTalentTree talents, int tier, bool isReady)
    {
        var (slots, rank) = (talents.Row(tier), HeroTalentTree.RequiredRank(tier));
        // Tiers are unlocked in order, so the number of unlocked ones is also the index of the
        // current tier. With all unlocked, no row matches and no ring appears.
        var isCurrent = selectedRowHighlight.Object.SetActiveState(talents.IsEditable && tier == talents.UnlockedCount);
        selectedRowText.Text = talents.Character.Rank >= rank ? "HeroCard.Talents.CurrentRowText".Translate() : GameConsts.TalentTree.GetUnlockAtRankText(rank);
        selectedRowHighlight.Show(new TalentTierFramePicture(isReady));
        // Green needs both the current tier and isReady. Tiers below the unlocked count look
        // reached; the others look ahead, including a current one that isn't ready.
        tierDisc.Show(new TalentNumberPlatePicture(isCurrent && isReady ? 0x3F9E3A : tier < talents.UnlockedCount ? TalentNumberPlatePicture.Reached
            : TalentNumberPlatePicture.Ahead));
        // Centers the slots around x = 34, the middle of the ring. Three slots stand at -114, 34
        // and 182, two at -40 and 108.
        foreach (var (index, view) in Slots.Index())
            if (view.Object.SetActiveState(index < slots.Length)) view.Center(x: 34 + Step * (index - (slots.Length - 1) / 2f)).LoadState(slots[index]);
    }
}
