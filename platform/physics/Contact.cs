namespace Stage;

public sealed class Contact;
