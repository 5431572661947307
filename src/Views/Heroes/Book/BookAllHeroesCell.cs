/*
 * Adds a name, a reward badge and the discovery of unknown characters to the normal hero cell.
 * Create builds the cell and Init must then supply the character and his page, which RefreshUi
 * reads. A click asks the known heroes helper to reveal the character: if that yields a reward,
 * Celebrate saves, refreshes the cell and lets coins fly, otherwise the click is handled by the
 * base class.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Saves;
using Game.Widgets.Audio;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// An entry in the book of heroes. Unknown characters are silhouettes. The first click on a known one gives a reward, later ones open the character's
/// details.
public sealed class BookAllHeroesCell : AllHeroesCell
{
    const int Coins = 6;
    const float JumpSeconds = .8f;

    [Inject] readonly IBookOfHeroesKnownDataHelper knownHeroes = null!;
    [Inject] readonly ISaveGameService saves = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly AudioManager audio = null!;
    BookOfHeroesCharacterData? page;
    /// <summary>
    /// Blocks clicks while a reveal is being saved and celebrated. OnEnable clears it too, because
    /// a cancelled Celebrate doesn't reach its last line.
    /// </summary>
    bool isRevealing;

    public required Label nameText { get; init; }
    public required AnimatedListItem animatedListItem { get; init; }

    public static new BookAllHeroesCell Create(ISceneElement parent, float width) => Create(parent, width, cell => new BookAllHeroesCell
    {
        Cell = cell,
        nameText = cell.Text("", TextStyles.Strong(20)).Wrapped().AutoSize(12).Aligned(Align.Middle, Align.Start).Below(width + 8, 44, gap: 1),
        animatedListItem = cell.Object.Add(new AnimatedListItem { positionOffset = new(0, -30), AnimationDuration = .3f, delayBetweenItems = .05f }),
    });

    public void Init(ICharacter character, BookOfHeroesCharacterData bookPage, int listIndex)
    {
        // Must come before RefreshUi, which relies on the page being set.
        page = bookPage;
        Init(character, shouldShowStats: false);
        RefreshUi();
        animatedListItem.PrepareForAnimation(listIndex);
    }

    public void RefreshUi()
    {
        Cell.IsUnknown = !page!.IsKnown;
        nameText.Text = page.IsKnown ? Character!.DisplayName : "?";
        Badges.ShowRewardNotification(page.HasReward);
    }

    protected override void CellPressed()
    {
        if (isRevealing) return;
        if (knownHeroes.Reveal(Character!) is { } reward) _ = Run(token => Celebrate(reward, token));
        else base.CellPressed();
    }

    /// Updates an entry of the book of heroes when it becomes visible again. Its character is shown even if the animation that reveals him was interrupted.
    protected override void OnEnable()
    {
        isRevealing = false;
        // The cell can be enabled before Init has supplied a page, and then there is nothing to
        // show yet.
        if (page is not null) RefreshUi();
    }

    async Task Celebrate(PlayerReward reward, CancellationToken token)
    {
        isRevealing = true;
        // The reveal is saved before the player sees the character and the reward. If the cell's
        // run is cancelled meanwhile, the celebration is skipped.
        await saves.TrySaveDurably();
        token.ThrowIfCancellationRequested();
        RefreshUi();
        audio.PlayEffectForRewardType(reward.rewardType);
        labels.PopQuickLabel(this, $"+{reward.amount.ToGameString()}", playSound: false, icon: new IconPicture("gold"));
        // Spreads the six coins evenly, from -75 to 75 in steps of 30. The remainder makes the
        // heights look irregular but repeatable: 70, 107, 94, 81, 118 and 105.
        for (var i = 0; i < Coins; i++) AnimateCoin(distance: (i - (Coins - 1) / 2f) * 30, height: 70 + i * 37 % 50);
        // Clicks are accepted again after .4 seconds, while the coins still fly for another .4.
        await Loop.Delay(JumpSeconds / 2, token: token);
        isRevealing = false;
    }

    void AnimateCoin(float distance, float height)
    {
        // The coin follows a parabola: its offset peaks at about .72 of the height after 42.5% of
        // the jump, is back at zero at 85% and ends at -.6 of the height. It grows to full size in
        // .15 seconds, shrinks from .6 seconds on and destroys itself at the end.
        var coin = this.Icon("gold", 34).Object;
        coin.Add(new Animator().State("Jump", new Clip(JumpSeconds)
            .Track(share => coin.Position = new(distance * share, height * share * (3.4f - 4 * share)),
                new Curve((0, 0), (JumpSeconds, 1)) { IsStraight = true })
            .Track(size => coin.Scale = new(size), (0, .4f), (.15f, 1), (JumpSeconds * .75f, 1), (JumpSeconds, 0))
            .Call(JumpSeconds, coin.Destroy)));
    }
}
