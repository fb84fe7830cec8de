namespace GameContent;

/// <summary>The kind of person who sits in a vehicle.</summary>
internal enum Rider
{
    Passenger,

    /// <summary>A person who keeps the seat and drives on after the first hit.</summary>
    Driver,

    /// <summary>The character who is thrown off or flies out. The run is about this character's flight.</summary>
    Character,

    /// <summary>A <see cref="Character"/> that the player has chosen and dressed.</summary>
    Chosen,
}
