/*
 * Hands each conversion to a static method of the record class or to the character factory, so the
 * mappers hold no rules of their own about the format. Towards the save, characters pass through
 * Sharing; on the way back, the factory creates new characters from the stored data. The
 * single-character mappers create them without a player, while the list mapper gives them a common
 * owner with statuses.
 */
using Game.Characters;
using Game.Players;
using Infrastructure.Mapping;

namespace Game.Arena.Mappers;

// The mappers in this file convert between saved arena records and the models that battles use.

sealed class PotentialBattleToSDOMapper(IModelMapper mapper) : AbstractMapper<BattleCardModel, PotentialBattleSDO>(mapper, allowNulls: false)
{
    /// <summary>
    /// The fields to save are chosen in PotentialBattleSDO.Of, so a new field must be handled
    /// there.
    /// </summary>
    protected override PotentialBattleSDO DoMapping(BattleCardModel source) => PotentialBattleSDO.Of(source);
}

sealed class ScoresSDOToScoresMapper(IModelMapper mapper) : AbstractMapper<ScoresSDO, ScoreStats>(mapper, allowNulls: false)
{
    protected override ScoreStats DoMapping(ScoresSDO source) => source.ToStats();
}

/// <summary>
/// The opposite direction of ScoresSDOToScoresMapper. A value added to one direction needs the
/// other too, or it is lost between saving and loading.
/// </summary>
sealed class ScoresToScoresSDOMapper(IModelMapper mapper) : AbstractMapper<ScoreStats, ScoresSDO>(mapper, allowNulls: false)
{
    protected override ScoresSDO DoMapping(ScoreStats source) => ScoresSDO.Of(source);
}

/// Creates the record with which a character is saved in the arena's data. It refers to the character's own data, so that later changes of the character are
/// saved with it.
sealed class CharacterToRuzOriCharacterSDOMapper(IModelMapper mapper) : AbstractMapper<ICharacter, RuzOriCharacterSDO>(mapper, allowNulls: false)
{
    protected override RuzOriCharacterSDO DoMapping(ICharacter source) => RuzOriCharacterSDO.Sharing(source);
}

sealed class RuzOriCharacterSDOToCharacterMapper(IModelMapper mapper, ICharacterFactory characters)
    : AbstractMapper<RuzOriCharacterSDO, ICharacter>(mapper, allowNulls: false)
{
    /// <summary>
    /// The record's characterData must be set. With no player, the character gets no owner from
    /// whom global statuses could come.
    /// </summary>
    protected override ICharacter DoMapping(RuzOriCharacterSDO source) => characters.CreateCharacter(source.characterData!, player: null);
}

/// <summary>
/// Restores a whole party whose heroes are affected by the same global statuses, which the mapper
/// for a single character can't supply.
/// </summary>
sealed class RuzOriCharactersSDOWithGlobalStatusToCharactersMapper(IModelMapper mapper, ICharacterFactory characters)
    : AbstractMapper<(List<RuzOriCharacterSDO> Characters, List<PotentialStatus> Statuses), List<ICharacter>>(mapper, allowNulls: false)
{
    protected override List<ICharacter> DoMapping((List<RuzOriCharacterSDO> Characters, List<PotentialStatus> Statuses) source)
    {
        // One owner is created for the whole list, not one for each character.
        var owner = new FakePlayer(source.Statuses);
        // Keeps number and order: three records give three characters in the same places, and an
        // empty list gives an empty one.
        return source.Characters.ConvertAll(character => characters.CreateCharacter(character.characterData!, owner));
    }
}

/// <summary>
/// The counterpart of CharacterToRuzOriCharacterSDOMapper for the other arena, which has its own
/// record type.
/// </summary>
sealed class CharacterToTowersArenaCharacterSDOMapper(IModelMapper mapper) : AbstractMapper<ICharacter, TowersArenaCharacterSDO>(mapper, allowNulls: false)
{
    protected override TowersArenaCharacterSDO DoMapping(ICharacter source) => TowersArenaCharacterSDO.Sharing(source);
}

sealed class TowersArenaCharacterSDOToCharacterMapper(IModelMapper mapper, ICharacterFactory characters)
    : AbstractMapper<TowersArenaCharacterSDO, ICharacter>(mapper, allowNulls: false)
{
    /// <summary>
    /// As with the RuzOri records, characterData must be set and the character has no player.
    /// </summary>
    protected override ICharacter DoMapping(TowersArenaCharacterSDO source) => characters.CreateCharacter(source.characterData!, player: null);
}
