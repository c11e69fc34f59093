namespace Game.Presentation.Sound;

/// <summary>The voices of the commentary box.</summary>
public enum CommentaryLanguage
{
    English1,
    English2,
    Hindi,
}
