/*
 * Shows one message as a row of a scrolling list. Build creates the objects once, and Init fills
 * them for a message. Init can run again for another message when the list reuses the row, so it
 * sets every state that depends on the message, including those that an earlier one switched off.
 * Clicks on the row and on its button both go through the press field, which Init replaces.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.Widgets.Timers;

namespace Game.Inbox;

/// A message in the inbox's list, with its first rewards, or with its age if it has none.
public sealed class InboxMessageRowView : Component
{
    public const float Height = 127;
    const float WordsX = 104, WordsWidth = 340, CellSize = 68;
    /// <summary>
    /// Cells are 68 wide with gaps of 6, so four start at 104, 178, 252 and 326 and end at 394,
    /// within the text column that ends at 104 + 340 = 444.
    /// </summary>
    const int MaxCells = 4;

    /// <summary>
    /// Null until the first Init; clicks before that do nothing.
    /// </summary>
    Action? press;

    public required SpriteGraphic plate { get; init; }
    public required Button rowButton { get; init; }
    public required SpriteGraphic tile { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label title { get; init; }
    public required TimeAgoLabel age { get; init; }
    public required IReadOnlyList<RewardCell> cells { get; init; }
    public required ActionButton claimButton { get; init; }
    public required SceneObject tick { get; init; }
    public required SceneObject dot { get; init; }

    public static InboxMessageRowView Build(SceneObject root)
    {
        var plate = root.DockTop(Height).ListRow(Height).Fill(sides: 12, ends: 0);
        var tile = plate.Paint(new IconBackground(Palette.Lilac)).Left(80, 87, x: 12, y: 3);
        return root.Add(new InboxMessageRowView
        {
            plate = plate,
            rowButton = plate.Touchable().WithClickSound(),
            tile = tile,
            icon = tile.Icon("mail", 64),
            title = plate.Text("", TextStyles.Strong(27)).Wrapped().Aligned(Align.Start).AutoSize(15),
            age = plate.Text("", TextStyles.Quiet(21)).Aligned(Align.Start).AutoSize(15).Left(WordsWidth, 30, WordsX, y: -30).ShowTimeAgo(),
            cells = [.. Enumerable.Range(0, MaxCells).Select(index => plate.EmptyRewardCell(CellSize).Left(x: WordsX + index * (CellSize + 6), y: -15))],
            claimButton = plate.ActionButton("", Palette.Green, textSize: 28).Right(136, 73, x: -12, y: 3),
            tick = plate.Icon("tick", 67).Right(x: -46, y: 3).Object,
            dot = plate.Badge("").TopLeft(25, 25, x: -6, y: -8).Object,
        });
    }

    public void Init(InboxMessageViewModel inboxMessage, Action onPressed)
    {
        // Counts rewards that take a cell, so a message whose rewards take none is laid out like
        // one without rewards and shows its age.
        var (isClaimed, gifts) = (inboxMessage.ShouldDisplayAsClaimed, inboxMessage.Rewards.Where(reward => reward.TakesCell).ToList());
        press = onPressed;
        plate.Show(new RowBackground(isClaimed ? RowState.Taken : RowState.Open));
        tile.Show(new IconBackground(inboxMessage.Sign.Ground));
        icon.ShowIcon(inboxMessage.Sign.Icon);
        title.Style = TextStyles.Strong(27) with { Color = isClaimed ? Palette.Quiet : Palette.Reading };
        // Without cells the title gets a height of 68 and leaves the line below to the age. With
        // cells it shrinks to 40 and moves up to make room for them.
        title.Says(inboxMessage.MessageTitle).Rich().Left(WordsWidth, gifts is [] ? 68 : 40, WordsX, y: gifts is [] ? 20 : 39);
        // Passes a function instead of a value, so each call works out the age anew.
        if (age.Object.SetActiveState(gifts is [])) age.Show(() => inboxMessage.Age);
        cells.Show(gifts, isClaimed);

        claimButton.Text = inboxMessage.RowButtonText;
        // The warning about deletion comes first: a message with unclaimed rewards that is deleted
        // soon gets a red button, not a green one.
        claimButton.Color = inboxMessage.IsDeletedSoon ? Palette.Red : inboxMessage.HasUnclaimedRewards ? Palette.Green : Palette.Blue;
        // Button and tick share the right end of the row, so exactly one of them is shown.
        claimButton.Object.SetActive(!isClaimed);
        tick.SetActive(isClaimed);
        dot.SetActive(!isClaimed);
    }

    protected override void OnCreate()
    {
        // Subscribes once per row and looks up press at the click. Adding handlers in Init instead
        // would pile them up with each reuse.
        rowButton.Clicked += () => press?.Invoke();
        claimButton.Clicked += () => press?.Invoke();
    }
}
