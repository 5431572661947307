namespace Game.Kit.Surfaces;

/// The side on which a button touches another one.
enum AdjoiningSide { None, Left, Right }
