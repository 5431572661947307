/*
 * Fills a guide topic with a grid of cards for the recommended heroes or dragons. LoadTopic turns
 * the ids into preview characters and makes a cell for each, whose press and info press both open
 * the card screen. That screen receives the clicked character together with the whole list.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Infrastructure.Wiring;

namespace Game.Guides;

/// A topic with recommended heroes or dragons. A click shows the details of one at his highest level.
public sealed class GuideTopicViewHeroes(GuideTopicView.Parts parts, bool areDragons) : GuideTopicView(parts)
{
    const int Columns = 5;
    const float Gap = 12;

    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    GuideTopicDataObject? shown;

    public static GuideTopicView Build(SceneObject root, float width) => root.Add(new GuideTopicViewHeroes(Parts.Build(root, width), areDragons: false));
    public static GuideTopicView BuildForDragons(SceneObject root, float width)
        => root.Add(new GuideTopicViewHeroes(Parts.Build(root, width), areDragons: true));

    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        // Loading the same topic again keeps the existing cells, which saves creating the
        // characters anew.
        if (guideTopic == shown) return;
        shown = guideTopic;

        // Held as an array, so that the characters are created once and the cells and click
        // handlers share them.
        ICharacter[] listed =
        [
            .. guideTopic.characterIds.Select(id => characters.CreateCharacterForPreview(id.characterId, areDragons))
                .TakeWhile(character => !areDragons || character.IsDragon),
        ];
        var width = Content.Object.Size.X - 20;
        var grid = Content.Object.Clear().Grid(Columns, Gap).Top(width, 0);
        foreach (var character in listed)
        {
            // The cells and the gaps between them fill the width exactly: for 588 a cell gets (588
            // + 12) / 5 - 12 = 108, and 5 × 108 + 4 × 12 = 588.
            var cell = AllHeroesCell.Create(grid, (width + Gap) / Columns - Gap);
            cell.Init(character, shouldShowStats: false);
            cell.OnCellPressed += _ => cards.Show(character, listed, CardViewMode.Tavern);
            cell.OnCellInfoPressed += _ => cards.Show(character, listed, CardViewMode.Tavern);
        }
    }
}
