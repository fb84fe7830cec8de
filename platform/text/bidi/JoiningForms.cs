namespace Stage;

/// <summary>The forms of an Arabic letter, depending on its neighbours. '\0' where a form does not exist.</summary>
internal readonly record struct JoiningForms(char Isolated, char Final, char Initial, char Medial)
{
    public bool JoinsBefore => Final != '\0';

    public bool JoinsAfter => Initial != '\0';
}
