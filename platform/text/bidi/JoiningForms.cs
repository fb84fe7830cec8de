namespace Stage;

/// <summary>The shapes of an Arabic letter by its neighbours; '\0' where the letter has none.</summary>
internal readonly record struct JoiningForms(char Isolated, char Final, char Initial, char Medial)
{
    public bool JoinsBefore => Final != '\0';

    public bool JoinsAfter => Initial != '\0';
}
