/*
 * Gives a played game the steps of an altar visit: find or add a hero, open the altar by signal,
 * and wait for the celebration. A hero is found again only while rank, level and ascension still
 * match, so one that was upgraded meanwhile is no longer taken.
 */
using Game.Altars;
using Game.Characters;
using Infrastructure.Signals;
using Tests.Heroes;

namespace Tests.Altars;

static class AltarVisits
{
    extension(PlayedGame game)
    {
        /// A sample can be opened several times in one game, but adds each hero only once.
        public ICharacter Welcome(string name, int rank = 1, int? level = null, int ascension = 0)
            => game.Player.AllCharacters.FirstOrDefault(hero => (hero.BaseData.CharClass, hero.Rank, hero.Level, hero.AscensionLevel) == (name, rank, level ?? hero.MaxLevel, ascension))
            ?? game.Player.Welcome(game.Kingdom.Get<ICharacterFactory>(), name, rank, level, ascension);

        public PlayedGame OpenAltar(AltarType altar, ICharacter? target)
        {
            var signals = game.Kingdom.Get<IProjectContextSignalBus>();
            if (target is { IsDragon: true }) game.Do(() => signals.Fire(new DragonAltarOpenSignal(altar, target)));
            else game.Do(() => signals.Fire(new AltarOpenSignal(altar, target)));
            // With a target, the view alone isn't enough: the hero's animations must have loaded
            // too. Without one, there is no figure to wait for.
            return game.Until(() => game.Shown<AltarsView>() is { } view && (target is null || view.stage.targetCharacterElement.heroHolder.Animations is not null), "the altar");
        }

        public PlayedGame SeeCelebration() => game.Until(() => game.Shown<SacrificeCompletePopupView>() is { IsAllAnimationsFinished: true }, "the celebration").Settled();
    }
}
