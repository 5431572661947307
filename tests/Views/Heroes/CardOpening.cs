/*
 * Adds to PlayedGame the steps that tests of hero cards share: finding heroes, opening a card,
 * signing in, waiting for ratings and catching requests for other screens. The steps take their
 * services from the running kingdom and wait on the game's own state rather than for a fixed time.
 * Hear must come before the tap it is to catch.
 */
using Game.Characters;
using Game.Cloud;
using Game.Heroes.Card;
using Game.Identity;
using Game.Players;
using Game.Ratings;
using Game.Screens.Routing;
using Game.StaticData;

namespace Tests.Heroes;

static class CardOpening
{
    extension(PlayedGame game)
    {
        /// The player's heroes, the strongest first.
        public List<ICharacter> Army() => game.Kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters.SortByPower();

        // Looks the hero up by CharClass; First throws when no hero has that name.
        public ICharacter Preview(string name) => game.Kingdom.Get<ICharacterFactory>().CreateCharacterForPreview(
            DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(hero => hero.CharClass == name).id, isDragon: false);

        public HeroCardView OpenCard(ICharacter hero, CardViewMode mode, IReadOnlyList<ICharacter>? listed = null, IHeroCardInitialState? state = null)
        {
            var card = game.Kingdom.Get<HeroCardViewModel.Factory>().Create(hero, listed, mode, state);
            game.Open(() => game.Kingdom.Get<HeroCardUIController>().Show(new(), state: card));
            var view = game.Shown<HeroCardView>()!;
            // The view is there before its figure, so this waits for the avatar; callers get a
            // card that is ready for a picture.
            game.Until(() => view.pedestal.characterAvatar.Avatar is not null, "see the figure");
            return view;
        }

        /// True while a rating is loading.
        public bool AwaitsRatings => game.Host.Scene.Root.GetAll<HeroRatingItemView>(includeInactive: false).Any(row => row.loading.ActiveSelf);

        // Waits for "Campaign" first: as long as no row is on the screen AwaitsRatings is false,
        // and the second wait would end at once.
        public PlayedGame SeeRatings() => game.See("Campaign").Until(() => !game.AwaitsRatings, "see the ratings");

        public void SignIn()
        {
            var backend = game.Kingdom.Get<IFirebaseManager>();
            // The comparison relies on the order of the states: a game that is already past the
            // choice goes on without signing in again.
            game.Until(() => backend.Status >= FirebaseStates.WaitingForAuthChoice, "sign in");
            if (backend.Status == FirebaseStates.WaitingForAuthChoice) backend.AuthenticateAnonymously();
            game.Until(() => backend.Status == FirebaseStates.Ready, "sign in");
            game.Kingdom.Get<ArenaManager>().Init();
        }

        /// Records these requests instead of opening their screens.
        public List<TSignal> Hear<TSignal>()
        {
            var route = new NotingRoute<TSignal>();
            // The noting route stands ahead of the kingdom's own routes, which stay in the list
            // for other signals. The returned list is the route's own, so it fills as requests
            // come in.
            game.Kingdom.Get<MapScreensManager>().Follow([route, .. game.Kingdom.Get<IRoute[]>()], new());
            return route.Heard;
        }
    }

    sealed class NotingRoute<TSignal> : IRoute<TSignal>
    {
        public List<TSignal> Heard { get; } = [];

        public Task Open(TSignal signal)
        {
            Heard.Add(signal);
            return Task.CompletedTask;
        }
    }
}
