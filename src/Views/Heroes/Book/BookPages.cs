/*
 * Lays out pages of the book in rows of five under headings, computing all positions itself in one
 * scrolled area. Build creates the sheet, the scroll area and the notice for an empty book; Init
 * clears the area and fills it again. While it goes through the blocks, y holds the top of the
 * next one and in the end the height of the content. All cells share one array of previews, which
 * is handed to the card on a click.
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
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// Pages of the book on parchment, in blocks under their headings. A card that is opened from one of them turns through them all.
public sealed class BookPages : Component
{
    const int Columns = 5;
    const float Step = 128, CellWidth = 116, RowHeight = 198, Heading = 62;

    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly CharacterCards cards = null!;

    public required Scroll scrollRect { get; init; }
    public required SceneObject nothing { get; init; }

    public static BookPages Build(IPlaced at)
    {
        var sheet = at.Frame().Solid();
        return sheet.Object.Add(new BookPages
        {
            nothing = sheet.Nothing("tome", "Book.Empty").Top(y: 120),
            scrollRect = sheet.Viewport().Fill(sides: 20, ends: 22).Child("Blocks").Scrolls().Get<Scroll>()!,
        });
    }

    /// Neighbours with the same heading share a block.
    public void Init(IReadOnlyList<BookOfHeroesCharacterData> pages, Func<CharacterBaseData, (string Name, Tone Tone)> headingOf)
    {
        // Removes the cells of an earlier call, so Init can be repeated.
        var content = scrollRect.Object.Clear();
        ICharacter[] previews = [.. pages.Select(page => characters.CreateCharacterForPreview(page.characterBaseData.id, isDragon: false))];
        // Centres the five columns, which take 640: a content width of 700 leaves 30 on the left.
        var (left, y) = ((content.Size.X - Columns * Step) / 2, 0f);
        foreach (var block in pages.Zip(previews).GroupBy(entry => headingOf(entry.First.characterBaseData)))
        {
            var tag = content.Tag(block.Key.Name, block.Key.Tone).TopLeft(x: left + 6, y: y + 12);
            // The line fills the rest of the heading, so the tag must exist first. For a tag 100
            // wide it is 516 long and begins 12 after the tag.
            content.Paint(new SectionLine()).Tint(Palette.Quiet).TopRight(Columns * Step - tag.Object.Size.X - 24, 5, x: -left - 6, y: y + 28);
            foreach (var (i, (page, preview)) in block.Index())
            {
                var cell = BookAllHeroesCell.Create(new SceneObject("Apart"), CellWidth);
                // Integer division gives the row and the remainder the column. Entry 6 is in
                // column 1 of row 1, at x = left + 134 and y + 260.
                content.Add(cell.TopLeft(x: left + (Step - CellWidth) / 2 + i % Columns * Step, y: y + Heading + i / Columns * RowHeight).Object);
                cell.Init(preview, page, listIndex: i % Columns);
                cell.OnCellPressed += _ => cards.ShowPreview(preview, previews);
                cell.OnCellInfoPressed += _ => cards.ShowPreview(preview, previews);
            }
            // Adding Columns - 1 rounds the number of rows up: 7 entries need 2 rows, so the block
            // is 62 + 2 * 198 = 458 high.
            y += Heading + (block.Count() + Columns - 1) / Columns * RowHeight;
        }
        nothing.SetActive(pages.Count == 0);
        // The height must be set before the scroll position below, which is relative to it.
        content.SizeDelta = new(0, y);
        scrollRect.Normalized = new(0, 1);
    }
}
