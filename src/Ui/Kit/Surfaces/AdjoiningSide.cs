namespace Game.Kit.Surfaces;

/// The side at which a button touches another one.
enum AdjoiningSide { None, Left, Right }
