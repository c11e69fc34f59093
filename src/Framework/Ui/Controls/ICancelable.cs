namespace Framework.Ui;

/// <summary>Something that the player has begun and may take back.</summary>
internal interface ICancelable
{
    bool IsActive { get; }

    void Cancel();
}
