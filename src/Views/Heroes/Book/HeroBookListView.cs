/*
 * Lists characters of the book in blocks of five columns, each block with a heading and a dividing
 * line. Build creates the frame, the scroll area and the notice for an empty list. Init may be
 * called again at any time, for another faction or for the bosses, and replaces the content. It
 * places the cells within their block, while a PanelColumnsLayout arranges the blocks. A click on
 * a cell or its info button opens a card with the previews of the whole list.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// A list of characters in the book of heroes, grouped under headings. From the details of one, the player can switch to all others in the list.
public sealed class HeroBookListView : Component
{
    const int Columns = 5;
    const float Step = 128, CellWidth = 116, RowHeight = 198, Heading = 62, BlockWidth = Columns * Step;

    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    public required Scroll scrollRect { get; init; }
    public required SceneObject nothing { get; init; }

    public static HeroBookListView Build(ISceneElement parent)
    {
        var sheet = parent.Frame().BlockTouches();
        return sheet.Object.Add(new HeroBookListView
        {
            nothing = sheet.EmptyState("tome", "Book.Empty").Top(y: 120),
            scrollRect = sheet.Viewport().Fill(sides: 20, ends: 22).Child("Blocks")
                .Add(new PanelColumnsLayout { PanelWidth = BlockWidth + 20, Gap = 0 }).Scrolls().Object.Get<Scroll>()!,
        });
    }

    /// Shows entries of the book of heroes. Neighbouring ones with the same heading form a group.
    public void Init(IReadOnlyList<BookOfHeroesCharacterData> pages, Func<CharacterBaseData, (string Name, RgbColor Tone)> headingOf)
    {
        var content = scrollRect.Object.Clear();
        // Created once, in the order of the pages, so that every cell's card can leaf through the
        // same characters, across headings too.
        ICharacter[] previews = [.. pages.Select(page => characters.CreateCharacterForPreview(page.characterBaseData.id, isDragon: false))];
        // Blocks appear in the order in which their headings first occur. GroupBy also gathers
        // entries that aren't neighbours, so the order of the pages decides the order of blocks
        // and of the cells in them.
        foreach (var block in pages.Zip(previews).GroupBy(entry => headingOf(entry.First.characterBaseData)))
        {
            // The height is fixed in advance by rounding the rows up: 5 entries give 62 + 198 =
            // 260, and 6 entries give 458.
            var container = content.Child("Block").Top(BlockWidth, Heading + (block.Count() + Columns - 1) / Columns * RowHeight);
            var tag = container.Tag(block.Key.Name, block.Key.Tone).TopLeft(x: 6, y: 12);
            // The line takes what the tag leaves free, with 12 between them, so the tag has to be
            // created first.
            container.Paint(new SectionDivider()).Tint(Palette.Quiet).TopRight(BlockWidth - tag.Object.Size.X - 24, 5, x: -6, y: 28);
            foreach (var (i, (page, preview)) in block.Index())
            {
                var cell = BookAllHeroesCell.Create(new SceneObject("Apart"), CellWidth);
                // Positions are relative to the block. Each cell of 116 is centred in its step of
                // 128, so entry 7 is at x = 6 + 2 * 128 = 262 and y = 62 + 198 = 260.
                container.Add(cell.TopLeft(x: (Step - CellWidth) / 2 + i % Columns * Step, y: Heading + i / Columns * RowHeight).Object);
                // The column serves as list index, so each row starts its entrance animation anew.
                cell.Init(preview, page, listIndex: i % Columns);
                cell.OnCellPressed += _ => cards.ShowPreview(preview, previews);
                cell.OnCellInfoPressed += _ => cards.ShowPreview(preview, previews);
            }
        }
        // With no pages the loop creates no blocks, and the notice takes their place.
        nothing.SetActive(pages.Count == 0);
        // The blocks must be arranged before the scroll position is set, since that is relative to
        // the height of the content.
        content.LayOutNow();
        scrollRect.Normalized = new(0, 1);
    }
}
