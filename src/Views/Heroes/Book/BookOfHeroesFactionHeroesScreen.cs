/*
 * Presents one faction with its name, description, icon and heroes, the latter grouped by rarity.
 * Init fills the whole page for a faction and can be called repeatedly. The arrow buttons and the
 * keyboard both go through Turn, which finds the neighbour of CurrentFaction and calls Init again.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// The heroes of a faction, the rarest ones first. Buttons and arrow keys lead to the next and previous faction.
public sealed class BookOfHeroesFactionHeroesScreen : Component, IUpdate
{
    [Inject] readonly BookOfHeroes book = null!;
    [Inject] readonly Keyboard keyboard = null!;

    public required Label title { get; init; }
    public required Label description { get; init; }
    public required SpriteGraphic factionIcon { get; init; }
    public required Button previousFactionButton { get; init; }
    public required Button nextFactionButton { get; init; }
    public required HeroBookListView pages { get; init; }

    public CharacterFaction CurrentFaction { get; private set; }

    public void Init(CharacterFaction faction)
    {
        // CurrentFaction is set here because Turn starts from it.
        var info = new CharacterFactionInfo(CurrentFaction = faction);
        (title.Text, description.Text) = (info.DisplayName, info.DescriptionLocalized);
        factionIcon.ShowIcon(info.sprite!);
        pages.Init(book.GetFactionCharacters(faction), hero => (hero.Rarity.Translate(), Palette.Rarity(hero.Rarity)));
    }

    public void Update()
    {
        // Keys are read every frame, so they are ignored unless the surrounding screen has the
        // focus. Otherwise the book would turn its pages beneath a hero's card. A step of 0 means
        // that no page is to be turned.
        if (keyboard.PageStep is not 0 and var step && Object.GetInParents<PresentableScreen>()!.IsFocused) Turn(step);
    }

    protected override void OnCreate()
    {
        previousFactionButton.Clicked += () => Turn(-1);
        nextFactionButton.Clicked += () => Turn(+1);
    }

    void Turn(int step) => Init(BookOfHeroes.Neighbour(CurrentFaction, step));
}
