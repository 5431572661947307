using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;

namespace Game.Heroes.Card;

/// The tag with which the player has marked a hero, and a menu to change it. A new tag is written to the disk the next time the game is saved.
public sealed class HeroTagView : Component
{
    ICharacter? hero;

    public required ActionButton button { get; init; }
    public required AllHeroesFilterSelection selection { get; init; }

    /// Creates the button that shows the tag with which the player has marked a hero, for example as a favourite. The menu for changing it opens within the
    /// screen.
    public static HeroTagView Build(ISceneElement parent, ISceneElement screen)
    {
        var button = parent.IconButton("pin", Palette.Slate, iconSize: 40).Center(62, 62).Named("AllHeroes.Filter.Tags");
        return button.Object.Add(new HeroTagView { button = button, selection = AllHeroesFilterSelection.Create(screen) });
    }

    public void Init(ICharacter character)
    {
        hero = character;
        selection.Hide();
        button.SetIcon(new HeroTagData(hero.Data.TagType).Sprite);
        button.Color = hero.Data.TagType == HeroTagType.None ? Palette.Slate : Palette.Yellow;
    }

    protected override void OnCreate()
    {
        button.Clicked += () => selection.InitWithButtons(
            [.. from tag in Enum.GetValues<HeroTagType>() let look = new HeroTagData(tag) select new SpriteFilterOption((int)tag, look.Sprite, look.Name)],
            below: button, chosenId: (int)(hero?.Data.TagType ?? HeroTagType.None));
        selection.onButtonPressed += (_, option) =>
        {
            if (hero is null) return;
            hero.Data.TagType = (HeroTagType)option.Id;
            Init(hero);
        };
    }
}
