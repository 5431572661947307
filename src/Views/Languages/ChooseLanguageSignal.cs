namespace Game.Languages;

/// The player wants to see the languages.
public readonly record struct ChooseLanguageSignal;
