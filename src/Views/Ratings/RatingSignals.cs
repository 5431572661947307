using Game.Characters;

namespace Game.Ratings;

public readonly record struct ShowCharacterRatingsScreenSignal(CharacterRatingsScreenView.State state);

/// Asks the player for stars, from 1 to 5. An existing rating of 0 is none.
public sealed record ShowHeroRatingsDialogSignal(ICharacter character, string featureName, int existingRating, Action<int>? callback);
