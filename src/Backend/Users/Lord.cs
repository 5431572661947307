namespace Backend.Users;

/// What never changes of a simulated player. Days are those of the world; Pace is how many days of a regular player one of theirs brings.
readonly record struct Lord(double Arrival, double Stay, double Pace)
{
    const double Keen = 1.2, Regular = .6;

    public double End => Arrival + Stay;
    public int SittingsADay => Pace > Regular ? 3 : 1;
    public double SittingLength => (Pace > Keen ? 40 : 15) / 1440.0;
    /// Light ones don't come every day.
    public double ChanceOfADay => Math.Clamp(.2 + 1.5 * Pace, 0, 1);
}
