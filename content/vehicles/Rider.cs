namespace GameContent;

/// <summary>The kind of person who sits in a vehicle.</summary>
internal enum Rider
{
    Passenger,

    /// <summary>Keeps the seat and drives on after the first hit.</summary>
    Driver,

    /// <summary>The character who is thrown off or flies out, and for whom the run is played.</summary>
    Character,

    /// <summary>A character like that, chosen and dressed by the player.</summary>
    Chosen,
}
