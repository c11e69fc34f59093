namespace Game.App.Texts;

/// <summary>The keys of texts that code puts into dialogs. Their texts are in content/texts/Txt_CommonKey.csv.</summary>
public enum LocalizationKey
{
    KEY_EXIT,
    KEY_RETRY,
    KEY_BACK_KEY_IS_NOT_WORK,
}
