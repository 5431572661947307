/*
 * Holds the two pages of the book and keeps exactly one of them active through Turn, where null
 * stands for the start page. A new payload returns to the start page and its first tab. Going back
 * from a faction leads to the start page, and only from there does it close the book.
 */
using Engine.Input;
using Game.Characters;
using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Heroes.Book;

/// The book of heroes. Shows the start page or the heroes of one faction.
public sealed class BookOfHeroesScreenContainerView : PresentableScreen, IUIControllerView<VoidPayload>
{
    public required Button backButton { get; init; }
    public required BookOfHeroesHomeScreen bookOfHeroesHome { get; init; }
    public required BookOfHeroesFactionHeroesScreen bookOfHeroesFactionHeroes { get; init; }

    public void UpdatePayload(VoidPayload payload)
    {
        bookOfHeroesHome.tabs.Chosen = 0;
        Turn(to: null);
    }

    /// <summary>
    /// Returns true if the screen may close. On a faction's page the attempt is used up by
    /// returning to the start page.
    /// </summary>
    public override bool OnBackCloseAttempt()
    {
        if (bookOfHeroesHome.Object.ActiveSelf) return true;
        Turn(to: null);
        return false;
    }

    protected override void OnCreate()
    {
        bookOfHeroesHome.OnFactionCellClicked += faction => Turn(faction);
        backButton.Clicked += () =>
        {
            if (OnBackCloseAttempt()) Close();
        };
    }

    void Turn(CharacterFaction? to)
    {
        // Activating the start page also runs its OnEnable, which refreshes counts and badges
        // after a visit to a faction.
        bookOfHeroesHome.Object.SetActive(to is null);
        bookOfHeroesFactionHeroes.Object.SetActive(to is not null);
        if (to is { } faction) bookOfHeroesFactionHeroes.Init(faction);
    }
}
