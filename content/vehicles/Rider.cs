namespace GameContent;

/// <summary>Who sits in a vehicle.</summary>
internal enum Rider
{
    Passenger,

    /// <summary>He drives on after the first hit, and keeps his seat.</summary>
    Driver,

    /// <summary>The one whom the whole run is about.</summary>
    Character,

    /// <summary>The same, as the player has chosen and dressed him.</summary>
    Chosen,
}
