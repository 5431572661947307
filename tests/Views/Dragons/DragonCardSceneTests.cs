/*
 * Supplies the dragon card as two samples: the second of the player's own dragons, and a preview
 * of one created for the picture. Card builds both, opening the screen through its controller with
 * the request it is given.
 */
using Game.Characters;
using Game.Dragons;
using Tests.Screens;
using static Game.Dragons.DragonCardViewModel;

namespace Tests.Dragons;

public sealed class DragonCardSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        Card("DragonCard", game => new(game.Player.AllDragons, game.Player.AllDragons[1])),
        Card("DragonCard-Preview", game => Preview(game.Kingdom.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("dusk"), isDragon: true))),
    ];

    static ShowDragonCardScreenSignal Preview(ICharacter dragon) => new([dragon], dragon, ViewMode.MaximizedPreview);

    /// <summary>
    /// The request is a function because it needs a running game, which the list of samples doesn't
    /// have. The avatar loads after the card opens, so the sample waits for its animations.
    /// </summary>
    static Sample Card(string name, Func<PlayedGame, ShowDragonCardScreenSignal> request) => new(DragonCardScene.Name)
    {
        Name = name,
        Opening = game => game.Open(() => game.Kingdom.Get<DragonCardUIController>().Open(request(game))),
        Then = game => game.Until(() => game.Shown<DragonCardView>()?.pedestal.characterAvatar.HeroAnimations is not null, "see the dragon").Host.Run(seconds: .5),
    };
}
