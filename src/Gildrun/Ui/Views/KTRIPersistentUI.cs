namespace Gildrun.Ui;

/// <summary>A piece that stays around the table, and is hidden only while a view covers the whole screen.</summary>
public interface KTRIPersistentUI : KTRIUIView;
