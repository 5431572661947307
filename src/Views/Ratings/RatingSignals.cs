using Game.Characters;

namespace Game.Ratings;

public readonly record struct ShowCharacterRatingsScreenSignal(CharacterRatingsScreenView.State state);

/// Asks for a rating from 1 to 5. existingRating is 0 if there is none.
public sealed record ShowHeroRatingsDialogSignal(ICharacter character, string featureName, int existingRating, Action<int>? callback);
